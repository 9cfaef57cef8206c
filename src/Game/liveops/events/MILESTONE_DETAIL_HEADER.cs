using Kelvo.Engine.Text;
using static Kelvo.Model.Rules.MILESTONE_DATA;

namespace Kelvo.Game;

/// <summary>Above the steps of a milestone: its picture, what it is about, and how long it still runs.</summary>
public class MILESTONE_DETAIL_HEADER : Component
{
    public EVENT_VISUAL_ITEM event_visual_item = null!;
    public Label subtitle_label = null!;
    public MILESTONE_INFO milestone_info = null!;
    public MILESTONE_TIMER timer = null!;

    public void init(EVENT_VIEW view)
    {
        event_visual_item.set_images(MILESTONE_MANAGER.get_assets(view));
        subtitle_label.Text = MILESTONE_MANAGER.get_localised_string_for_event(view, LOCALISATION_SUFFIX_SUBTITLE);
        milestone_info.init(view);
        timer.init(view);
    }
}
