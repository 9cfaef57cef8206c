namespace Kelvo.Engine.Files;

/// <summary>
/// Looks by name, each an element of one file of the assets, its attributes the values that differ from the plain look.
/// The file is read when the first of them is needed.
/// </summary>
public sealed class NamedStyles<T> where T : class, new()
{
    readonly string address;
    readonly DesignFiles files;
    Dictionary<string, T>? styles;

    public NamedStyles(string address, DesignFiles files)
    {
        this.address = address;
        this.files = files;
        files.Assets.Add(Find);
        files.Readers.Add(address, ".xml", _ => Find(""));
    }

    public IEnumerable<string> Names => Styles.Keys.Where(name => name != "");

    Dictionary<string, T> Styles => styles ??= new(files.ReadNamed<T>(address), StringComparer.OrdinalIgnoreCase) { [""] = new T() };

    /// <summary>An unknown name gives one error line and the plain look.</summary>
    public T Find(string name)
    {
        if (Styles.TryGetValue(name, out var style))
            return style;

        files.Assets.Report<T>(name, $"Assets/{address}.xml has no \"{name}\"", "the plain look is used");
        return Styles[name] = Styles[""];
    }
}
