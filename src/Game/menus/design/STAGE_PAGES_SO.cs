using Kelvo.Engine.Drawing.Pictures;

namespace Kelvo.Game;

/// <summary>How the stages look on their pages, in their order. One more than can be played announces the next.</summary>
public class STAGE_PAGES_SO
{
    public LOOK[] stages = [];

    public class LOOK
    {
        public Picture stage_skyscraper = null!;

        /// <summary>What the stage does when its page comes into view.</summary>
        public string skyscraper_anim_name = "";

        /// <summary>The landmarks before sky and ground, one picture after another.</summary>
        public Picture[] projection_images = [];
    }
}
