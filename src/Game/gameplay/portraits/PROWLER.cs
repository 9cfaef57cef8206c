using Kelvo.Engine.Drawing;
using Kelvo.Engine.Drawing.Pictures;

namespace Kelvo.Game;

/// <summary>The opponent that the computer plays: who it is, what it makes of each question, and the face that it shows.</summary>
public partial class PROWLER : PLAYER
{
    const string LIGHTS_PATH = "tints#";

    /// <summary>Behind the face, where it stands in a frame.</summary>
    public Image? light;

    PROWLER_CONTENT content = new();

    public string prowler_id => content.Id;

    public void set_id(string id)
    {
        content = PROWLER_CONTENT_MANAGER.get().get_prowler_content(id);
        expression_fader?.init_textures(content.image_prefix);

        if (light != null)
            light.Picture = get_light();
    }

    /// <summary>The colours that lie behind it in every frame.</summary>
    public Picture? get_light() => World.Pictures.Find(LIGHTS_PATH + content.image_prefix);
}
