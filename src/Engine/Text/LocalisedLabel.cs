using Kelvo.Engine.Files;

namespace Kelvo.Engine.Text;

/// <summary>Writes a text of the tables into the label on its node, and again whenever key, arguments or language change.</summary>
public sealed class LocalisedLabel : Component
{
    LocalisedText? reference;

    // The tables would go on telling one that was never shown, too.
    public LocalisedLabel() => UntilDestroyed(() => reference?.Changed -= Show);

    /// <summary>Made when it is first needed; a scene may set another one.</summary>
    public LocalisedText Reference
    {
        get => reference ??= Follow(new LocalisedText(World.Texts));
        set
        {
            reference?.Changed -= Show;
            reference = Follow(value);
        }
    }

    [NameOf(typeof(LocalisedText))]
    public string Key { get => reference?.Key ?? ""; set => Reference.Key = value; }

    LocalisedText Follow(LocalisedText followed)
    {
        followed.Changed += Show;
        return followed;
    }

    void Show(string text)
    {
        if (Node.Get<Label>() is { } label)
            label.Text = text;
    }
}
