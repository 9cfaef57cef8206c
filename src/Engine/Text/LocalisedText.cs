namespace Kelvo.Engine.Text;

/// <summary>A reference to a text of the tables, with arguments. It gives the text in the language of the moment.</summary>
public sealed class LocalisedText(Texts texts, string key = "", string table = Texts.General)
{
    IReadOnlyList<object?> arguments = [];
    Action<string>? changed;

    /// <summary>Called at once with the present text, then whenever key, arguments or language change.</summary>
    public event Action<string> Changed
    {
        add
        {
            if (changed == null)
                texts.LocaleChanged += Tell;
            changed += value;
            value(Text);
        }
        remove
        {
            changed -= value;
            if (changed == null)
                texts.LocaleChanged -= Tell;
        }
    }

    public string Key
    {
        get => key;
        set
        {
            key = value;
            Tell();
        }
    }

    /// <summary>They take the places of {0}, {1} and so on.</summary>
    public IReadOnlyList<object?> Arguments
    {
        get => arguments;
        set
        {
            arguments = value;
            Tell();
        }
    }

    /// <summary>Empty where no key is set.</summary>
    public string Text => texts.Get(key, arguments, table);

    public override string ToString() => Text;

    void Tell() => changed?.Invoke(Text);
}
