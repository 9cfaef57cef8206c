/*
 * Walks two JSON documents side by side and gathers the changes that turn the old one into the new
 * one. Between parses both and starts Compare at the root; Compare passes objects and arrays on to
 * their own methods, which call it again for each child whose raw text differs. All of them write
 * into a MONGODB_UPDATE under the path of the value: set for new or changed values, unset for
 * removed names, slice for shortened arrays and push for lengthened ones. Equal documents leave it
 * without changes.
 */
using System.Runtime.InteropServices;
using System.Text.Json;
using Kelvo.Model.Cloud;

namespace Kelvo.Model;

/// <summary>Finds out what has changed between two versions of a JSON document, so that only that has to be sent.</summary>
public static class DocumentDifference
{
    /// <exception cref="JsonException">One of the texts is no JSON object.</exception>
    public static MONGODB_UPDATE Between(string oldDocument, string newDocument)
    {
        using var before = JsonDocument.Parse(oldDocument);
        using var after = JsonDocument.Parse(newDocument);

        // Any other pair of roots would end up as a change to the root path itself instead of to
        // fields below it.
        if (before.RootElement.ValueKind != JsonValueKind.Object || after.RootElement.ValueKind != JsonValueKind.Object)
            throw new JsonException("A document must be a JSON object");

        var changes = new MONGODB_UPDATE();
        Compare(before.RootElement, after.RootElement, DocumentPath.Root, changes);
        return changes;
    }

    static void Compare(JsonElement before, JsonElement after, string path, MONGODB_UPDATE changes)
    {
        // Only two objects or two arrays are looked into; anything else, such as a number that
        // became an object, is replaced whole. DeepEquals compares numbers by value, so IsFraction
        // has to catch 1 turning into 1.0.
        if (before.ValueKind == JsonValueKind.Object && after.ValueKind == JsonValueKind.Object)
            CompareObjects(before, after, path, changes);
        else if (before.ValueKind == JsonValueKind.Array && after.ValueKind == JsonValueKind.Array)
            CompareArrays(before, after, path, changes);
        else if (!JsonElement.DeepEquals(before, after) || IsFraction(before) != IsFraction(after))
            changes.set.Add(path, WireJson.Write(after));
    }

    static void CompareObjects(JsonElement before, JsonElement after, string path, MONGODB_UPDATE changes)
    {
        var old = before.EnumerateObject();
        var current = after.EnumerateObject();
        var hasOld = old.MoveNext();
        var hasCurrent = current.MoveNext();

        // As a rule both have the same names in the same order, and nothing needs to be looked up.
        while (hasOld && hasCurrent && IsSameName(old.Current, current.Current))
        {
            CompareValues(old.Current.Value, current.Current);
            hasOld = old.MoveNext();
            hasCurrent = current.MoveNext();
        }

        // Holds what is left of the old object once the names part ways. From a, b, c to a, c, d,
        // the loop above pairs a, then b and c land here; c is taken out and compared, d is set,
        // and the remaining b is unset. A name that occurs twice among these leftovers throws.
        var removed = new Dictionary<string, JsonElement>();

        for (; hasOld; hasOld = old.MoveNext())
            removed.Add(old.Current.Name, old.Current.Value);

        for (; hasCurrent; hasCurrent = current.MoveNext())
        {
            if (removed.Remove(current.Current.Name, out var value))
                CompareValues(value, current.Current);
            else
                changes.set.Add(DocumentPath.Of(path, current.Current.Name), WireJson.Write(current.Current.Value));
        }

        foreach (var name in removed.Keys)
            changes.unset.Add(DocumentPath.Of(path, name));

        void CompareValues(JsonElement value, JsonProperty property)
        {
            // Checked before the path is built, so unchanged values cost no new path.
            if (!IsSameText(value, property.Value))
                Compare(value, property.Value, DocumentPath.Of(path, property.Name), changes);
        }
    }

    static void CompareArrays(JsonElement before, JsonElement after, string path, MONGODB_UPDATE changes)
    {
        // Kept apart from changes because how they are sent depends on the lengths, compared
        // below. MongoDB refuses an update that touches both an array and one of its elements, so
        // an array that changed in both ways is set whole.
        var elementChanges = new MONGODB_UPDATE();
        var index = 0;

        foreach (var (old, current) in before.EnumerateArray().Zip(after.EnumerateArray()))
        {
            if (!IsSameText(old, current))
                Compare(old, current, DocumentPath.Of(path, index), elementChanges);
            // Counts equal elements too, since the path needs the true position.
            index++;
        }

        var oldCount = before.GetArrayLength();
        var count = after.GetArrayLength();

        // From [1,2] to [1,9] sets only index 1; [1,2,3] to [1,2] slices to 2; [1,2] to [1,2,3]
        // pushes [3]. Dropping the first of [1,2,3] shifts the others, so the array is set whole.
        if (count == oldCount)
            changes.merge(elementChanges);
        else if (!elementChanges.is_empty)
            changes.set.Add(path, WireJson.Write(after));
        else if (count < oldCount)
            changes.slice.Add(path, count);
        else
            changes.push.Add(path, WireJson.Write(after.EnumerateArray().Skip(oldCount)));
    }

    // Most of a document is as it was: comparing its text in one go spares looking into it.
    static bool IsSameText(JsonElement a, JsonElement b) =>
        JsonMarshal.GetRawUtf8Value(a).SequenceEqual(JsonMarshal.GetRawUtf8Value(b));

    /// <summary>
    /// Compares names as written, escapes included. The same name escaped differently merely ends
    /// the paired loop, and the lookup by decoded name still finds it.
    /// </summary>
    static bool IsSameName(JsonProperty a, JsonProperty b) =>
        JsonMarshal.GetRawUtf8PropertyName(a).SequenceEqual(JsonMarshal.GetRawUtf8PropertyName(b));

    // 1 and 1.0 are different values: whoever reads the document may tell whole numbers from others.
    static bool IsFraction(JsonElement value) =>
        value.ValueKind == JsonValueKind.Number && JsonMarshal.GetRawUtf8Value(value).ContainsAny(".eE"u8);
}
