using Kelvo.Model.Backend;
using Kelvo.Model.Content;

namespace Kelvo.Service.Session;

sealed class ContentClient(ServiceClient client, IReadOnlyDictionary<string, ContentObject> content) : IContentCatalogue
{
    const string TypeQuery = "t:";

    public Task<IReadOnlyList<ContentEntry>> GetManifest(string query = "") =>
        client.Look(() =>
        {
            var entries = content.Keys.Select(id => new ContentEntry(id, TypeOf(id)));
            if (query.StartsWith(TypeQuery, StringComparison.Ordinal))
                entries = entries.Where(entry => entry.Type == query[TypeQuery.Length..]);
            return (IReadOnlyList<ContentEntry>)[.. entries];
        });

    public Task<ContentObject> Get(string id) => client.Look(() => Find(id));

    // A request for each batch would only take more frames: here the content lies next to the caller.
    public Task<IReadOnlyList<ContentObject>> Get(IEnumerable<string> ids, int batchSize = 50)
    {
        string[] wanted = [.. ids];
        return client.Look(() => (IReadOnlyList<ContentObject>)[.. wanted.Select(Find)]);
    }

    ContentObject Find(string id) =>
        content.GetValueOrDefault(id)
        ?? throw new BackendException(404, BackendException.NotFound, $"there is no content \"{id}\"");

    // The part before the name: "prowlers" for "items.prowlers.Drusk".
    static string TypeOf(string id) => id.Split('.') is [.., var type, _] ? type : id;
}
