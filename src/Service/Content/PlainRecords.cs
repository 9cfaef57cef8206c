using System.Text.Json;
using Kelvo.Model.Content;

namespace Kelvo.Service.Content;

/// <summary>Content that stands in a data file just as it is: by the name of its class and its id.</summary>
static class PlainRecords
{
    static readonly Dictionary<string, Type> classes = typeof(ContentObject).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(ContentObject)) && !type.IsAbstract)
        .ToDictionary(type => type.Name);

    public static IEnumerable<ContentObject> Read(string file)
    {
        foreach (var (className, records) in DataFile.Read<Dictionary<string, Dictionary<string, JsonElement>>>(file))
        {
            if (!classes.TryGetValue(className, out var type))
                throw new ContentException($"{file}.json: there is no content of the class {className}");

            foreach (var (id, fields) in records)
            {
                var record = (ContentObject)DataFile.Read(file, id, fields, type);
                record.Id = id;
                yield return record;
            }
        }
    }
}
