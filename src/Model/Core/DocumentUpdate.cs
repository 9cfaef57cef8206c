/*
 * Parses the text into a tree, changes the tree in the order set, unset, push, slice, and writes
 * it out again. Set and unset go through Owner, which stops one step early and hands back the last
 * step as a name; push and slice use Find to reach the array itself.
 */
using System.Globalization;
using System.Text.Json.Nodes;
using Kelvo.Model.Cloud;

namespace Kelvo.Model;

/// <summary>Brings a stored JSON document up to date with the changes that <see cref="DocumentDifference"/> has found.</summary>
public static class DocumentUpdate
{
    /// <returns>The new document, as compact text.</returns>
    /// <exception cref="Exception">The changes don't fit the document or are no valid JSON; nothing is half applied.</exception>
    public static string Apply(string document, MONGODB_UPDATE changes)
    {
        var root = JsonNode.Parse(document)!.AsObject();

        foreach (var (path, value) in changes.set)
            Set(root, path, JsonNode.Parse(value));

        foreach (var path in changes.unset)
            Owner(root, path, out var name).AsObject().Remove(name);

        foreach (var (path, added) in changes.push)
        {
            var array = Find(root, DocumentPath.Split(path)).AsArray();

            // A node can have only one parent, and these still belong to the parsed array, so
            // copies are added. A JSON null arrives as null and stays one.
            foreach (var element in JsonNode.Parse(added)!.AsArray())
                array.Add(element?.DeepClone());
        }

        foreach (var (path, count) in changes.slice)
        {
            var array = Find(root, DocumentPath.Split(path)).AsArray();
            // The count is what remains: with 5 elements and a count of 3, two are removed from
            // index 3 on.
            array.RemoveRange(count, array.Count - count);
        }

        return root.ToJsonString(WireJson.Options);
    }

    static void Set(JsonNode root, string path, JsonNode? value)
    {
        var owner = Owner(root, path, out var name);

        // An element must already exist to be replaced, while an object also accepts a new name.
        if (owner is JsonArray array)
            array[int.Parse(name, CultureInfo.InvariantCulture)] = value;
        else
            owner[name] = value;
    }

    static JsonNode Owner(JsonNode root, string path, out string name)
    {
        var steps = DocumentPath.Split(path);
        name = steps[^1];
        return Find(root, steps.SkipLast(1));
    }

    /// <summary>
    /// A missing name and a JSON null on the way both read as null, so both end in the exception.
    /// </summary>
    static JsonNode Find(JsonNode root, IEnumerable<string> steps) =>
        steps.Aggregate(root, (node, step) => (node is JsonArray array ? array[int.Parse(step, CultureInfo.InvariantCulture)] : node[step])
            ?? throw new KeyNotFoundException($"The document has no \"{step}\""));
}
