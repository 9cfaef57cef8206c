using Kelvo.Engine.Drawing;
using Kelvo.Engine.Drawing.Pictures;

namespace Kelvo.Game;

/// <summary>The opponent that the computer plays: who it is, what it makes of each question, and the face that it shows.</summary>
public partial class PROWLER : PLAYER
{
    /// <summary>Behind the face, where it stands in a frame.</summary>
    public Image? light;

    PROWLER_CONTENT content = new();

    public string prowler_id => content.Id;

    public string nickname => content.nickname;

    /// <param name="start_black">As a dark shape that nobody knows yet, until it is called again without.</param>
    public void set_id(string id, bool start_black = false)
    {
        content = PROWLER_CONTENT_MANAGER.get().get_prowler_content(id);
        expression_fader?.init_textures(content.image_prefix);
        expression_fader?.set_black(start_black);

        if (light != null)
            light.Picture = get_light();
    }

    /// <summary>The colours that lie behind it in every frame.</summary>
    public Picture? get_light() => UTILITIES.find_light_of_prowler(content.image_prefix);
}
