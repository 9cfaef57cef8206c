using Kelvo.Engine.Input;
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Opens the address of a link that is pressed in a text.</summary>
public class RICH_TEXT_WITH_LINK : Component, IPointerClickHandler
{
    /// <summary>The label beside it, if none is set.</summary>
    public Label? rich_text_component;

    public void PointerClick(PointerEvent pointer)
    {
        if (rich_text_component?.LinkAt(pointer.Position) is { } address)
            UTILITIES.open_url(address);
    }

    protected override void OnEnabled()
    {
        rich_text_component ??= Node.Get<Label>();
        rich_text_component?.IsHitTestable = true;
    }
}
