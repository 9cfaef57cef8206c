using Kelvo.Engine.Drawing;

namespace Kelvo.Game;

/// <summary>What would darken the whole window darkens only this page, so that the others can be seen beside it.</summary>
public class GALLERY_PAGE : Component
{
    protected override void OnCreated()
    {
        foreach (var visual in Node.GetAllBelow<Visual>(alsoInactive: true))
            visual.FillsWindow = false;
    }
}
