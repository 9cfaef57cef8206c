using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>A page of a carousel that shows only which one it is.</summary>
public class NUMBERED_PAGE : Component, I_PAGE
{
    public Label number_label = null!;

    public void OnSetUpPage(UIPages.SetupPage setup) => number_label.Text = $"Page {setup.page + 1}";
}
