using System.Globalization;
using Kelvo.Model.Backend;
using Kelvo.Model.Cloud;

namespace Kelvo.Service.Accounts;

/// <summary>What is remembered about an item or a currency: texts by name, which the game reads too.</summary>
public class TextProperties
{
    readonly Dictionary<string, string> values;
    IReadOnlyDictionary<string, string>? copy;
    IReadOnlyList<CurrencyProperty>? list;

    internal TextProperties(string json = "") => values = WireJson.Read<Dictionary<string, string>>(json) ?? [];

    internal bool Changed { get; set; }

    /// <summary>All of them as they are now. Later changes don't touch what was given out.</summary>
    public IReadOnlyDictionary<string, string> All => copy ??= new Dictionary<string, string>(values);

    /// <summary>The same in the form in which the game reads those of a currency.</summary>
    internal IReadOnlyList<CurrencyProperty> List => list ??= [.. values.Select(property => new CurrencyProperty(property.Key, property.Value))];

    /// <summary>Empty when there is no such property.</summary>
    public string Text(string name) => values.GetValueOrDefault(name, "");

    /// <summary>0 when there is no such property, or it holds no number.</summary>
    public long Number(string name) =>
        long.TryParse(Text(name), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) ? number : 0;

    public void Set(string name, string value)
    {
        if (values.TryGetValue(name, out var old) && old == value)
            return;

        values[name] = value;
        MarkChanged();
    }

    public void Set(string name, long value) => Set(name, value.ToString(CultureInfo.InvariantCulture));

    public void Remove(string name)
    {
        if (!values.Remove(name))
            return;

        MarkChanged();
    }

    public void Clear()
    {
        foreach (var name in values.Keys)
            Remove(name);
    }

    internal string ToJson() => WireJson.Write(values);

    void MarkChanged()
    {
        (copy, list) = (null, null);
        Changed = true;
    }
}
