using Kelvo.Model.Content;

namespace Kelvo.Model.Backend;

/// <summary>The designers' content by id. Unchanged content is the same object each time.</summary>
public interface IContentCatalogue
{
    /// <summary>Lists content without loading it: all of it, or one type with a query such as "t:achievements".</summary>
    Task<IReadOnlyList<ContentEntry>> GetManifest(string query = "");

    /// <exception cref="BackendException">There is no content of this id.</exception>
    Task<ContentObject> Get(string id);

    /// <summary>Resolves many ids, some at a time, in the order given.</summary>
    Task<IReadOnlyList<ContentObject>> Get(IEnumerable<string> ids, int batchSize = 50);

    /// <exception cref="BackendException">There is no such content, or it is of another kind.</exception>
    async Task<T> Get<T>(ContentRef<T> content) where T : ContentObject =>
        await Get(content.Id) as T
        ?? throw new BackendException(404, BackendException.NotFound, $"{content} is no {typeof(T).Name}");
}

public sealed record ContentEntry(string Id, string Type);
