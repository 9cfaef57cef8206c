namespace Kelvo.Engine.Files;

/// <summary>Looks by name, each an element of one file of the assets, its attributes the values that differ from the plain look.</summary>
public sealed class NamedStyles<T> where T : class, new()
{
    readonly NamedAssets assets;
    readonly Dictionary<string, T> styles;

    public NamedStyles(string address, DesignFiles files)
    {
        assets = files.Assets;
        styles = files.ReadNamed<T>(address);
        styles[""] = new T();
    }

    public IEnumerable<string> Names => styles.Keys.Where(name => name != "");

    /// <summary>An unknown name gives one error line and the plain look.</summary>
    public T Find(string name)
    {
        if (styles.TryGetValue(name, out var style))
            return style;

        assets.Report<T>(name, $"there is no {typeof(T).Name} \"{name}\"", "the plain look is used");
        return styles[name] = styles[""];
    }
}
