using Kelvo.Engine.Files;

namespace Kelvo.Engine.Text;

/// <summary>Writes a text of the tables into the label on its node, and again whenever key, arguments or language change.</summary>
public sealed class LocalisedLabel : Component
{
    LocalisedText? reference;

    /// <summary>Made when it is first needed; a scene may set another one.</summary>
    public LocalisedText Reference
    {
        get => reference ??= Follow(new LocalisedText(World.Texts));
        set
        {
            if (reference != null)
                reference.Changed -= Show;
            reference = Follow(value);
        }
    }

    [NameOf(typeof(LocalisedText))]
    public string Key { get => reference?.Key ?? ""; set => Reference.Key = value; }

    protected internal override void OnDestroyed()
    {
        if (reference != null)
            reference.Changed -= Show;
    }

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
