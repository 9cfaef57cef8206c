/*
 * Lets content point at other content by id while the compiler still checks the kind of target.
 * The struct normalises the id, and its attribute sends JSON through ContentRefConverter, which
 * picks an OfContent for the T at hand. Nothing here looks the target up, so an id may name
 * content that does not exist.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Kelvo.Model.Content;

/// <summary>Names a content object by its id. The default value names nothing. In JSON it is the bare id.</summary>
[JsonConverter(typeof(ContentRefConverter))]
public readonly record struct ContentRef<T> : IContentRef, IParsable<ContentRef<T>> where T : ContentObject
{
    // Empty text is kept as nothing, so that all empty references are equal.
    readonly string? id;

    public ContentRef(string? id) => this.id = id == "" ? null : id;

    public string Id => id ?? "";
    public bool IsEmpty => id == null;

    public override string ToString() => Id;

    public static ContentRef<T> Parse(string id, IFormatProvider? provider = null) => new(id);

    /// <summary>
    /// Accepts every text, null and empty included, so true does not mean that the content exists.
    /// </summary>
    public static bool TryParse(string? id, IFormatProvider? provider, out ContentRef<T> result)
    {
        result = new ContentRef<T>(id);
        return true;
    }
}

public interface IContentRef
{
    string Id { get; }
}

sealed class ContentRefConverter : JsonConverterFactory
{
    public override bool CanConvert(Type type) => typeof(IContentRef).IsAssignableFrom(type);

    /// <summary>
    /// The type argument carries over: ContentRef&lt;ItemContent&gt; gets an
    /// OfContent&lt;ItemContent&gt;.
    /// </summary>
    public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options) =>
        (JsonConverter)Activator.CreateInstance(typeof(OfContent<>).MakeGenericType(type.GetGenericArguments()))!;

    sealed class OfContent<T> : JsonConverter<ContentRef<T>> where T : ContentObject
    {
        /// <summary>
        /// A JSON null thus reaches Read and becomes the empty reference, which Write gives back as
        /// empty text.
        /// </summary>
        public override bool HandleNull => true;

        public override ContentRef<T> Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            new(reader.GetString());

        public override void Write(Utf8JsonWriter writer, ContentRef<T> value, JsonSerializerOptions options) =>
            writer.WriteStringValue(value.Id);
    }
}
