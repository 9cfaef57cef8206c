namespace Kelvo.Engine.Controls;

/// <summary>Of the toggles that belong to it only one is on.</summary>
public class ToggleGroup : Component
{
    readonly List<Toggle> toggles = [];

    /// <summary>Whether the one that is on can be switched off again.</summary>
    public bool AllowsNone { get; set; }

    internal void Join(Toggle toggle)
    {
        toggles.Add(toggle);
        if (toggle.IsOn)
            SwitchOffAllBut(toggle, tell: true);
    }

    internal void Leave(Toggle toggle) => toggles.Remove(toggle);

    internal void SwitchOffAllBut(Toggle chosen, bool tell)
    {
        foreach (var toggle in toggles.ToArray())
        {
            if (toggle == chosen)
                continue;
            if (tell)
                toggle.IsOn = false;
            else
                toggle.SetWithoutTelling(false);
        }
    }
}
