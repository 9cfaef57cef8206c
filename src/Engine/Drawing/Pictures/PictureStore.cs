using Kelvo.Engine.Files;
using Kelvo.Engine.Text;

namespace Kelvo.Engine.Drawing.Pictures;

/// <summary>
/// The pictures of the asset folder, read when they are first seen. "icons" is the whole file Sprites/icons.svg,
/// "icons#icon-gold" one group of it.
/// </summary>
public sealed class PictureStore
{
    const string Folder = "Sprites/";
    const string Placeholder = "a placeholder is shown";

    static readonly string[] pixelEndings = [".png", ".jpg", ".webp"];

    readonly AssetFolder assets;
    readonly ArtReader art;
    readonly ArtCache cache;
    readonly DesignFiles files;
    readonly NamedAssets names;
    readonly Dictionary<string, Picture?> pictures = new(StringComparer.OrdinalIgnoreCase);

    /// <param name="cacheFolder">Where understood drawings are stored for the next start; none: nowhere.</param>
    public PictureStore(AssetFolder assets, Typesetting typesetting, DesignFiles files, string? cacheFolder)
    {
        this.assets = assets;
        this.files = files;
        art = new ArtReader(typesetting);
        cache = new ArtCache(cacheFolder);
        names = files.Assets;
        names.Add(Get);
        foreach (var ending in pixelEndings.Append(".svg"))
            files.Readers.Add(Folder, ending, address => Get(address[Folder.Length..]));
    }

    /// <summary>Bitmaps of pictures for whoever draws them anew in each frame.</summary>
    internal KeptPictures Kept { get; } = new();

    /// <summary>The picture of that name; a missing one gives one error line and a placeholder.</summary>
    public Picture Get(string name)
    {
        if (Find(name) is { } picture)
            return picture;

        return Replace(name, $"there is no picture \"{name}\"");
    }

    /// <summary>None if there is no such picture.</summary>
    public Picture? Find(string name)
    {
        if (!pictures.TryGetValue(name, out var picture) || picture is { IsAlive: false })
            pictures[name] = picture = Read(name);
        return picture;
    }

    Picture? Read(string name)
    {
        try
        {
            var mark = name.IndexOf('#');
            var file = mark < 0 ? name : name[..mark];
            if (FindFile(file, ".svg") is not { } path)
                return mark < 0 ? ReadPixels(name) : null;

            var id = mark < 0 ? "" : name[(mark + 1)..];
            if (!art.Has(path, id))
                return null;

            var picture = new Picture(name, new Lazy<Art>(() => ReadArt(name, path, id)));
            if (files.Required != null)
                _ = picture.Size;
            return picture;
        }
        catch (Exception error)
        {
            return Replace(name, FaultOf(name, error));
        }
    }

    Art ReadArt(string name, string path, string id)
    {
        try
        {
            // Several threads may draw at once.
            lock (cache)
                return cache.Read(path, id, art.Read) ?? throw new InvalidDataException("nothing of it is drawn");
        }
        catch (Exception error)
        {
            names.Report<Picture>(name, FaultOf(name, error), Placeholder);
            return MissingPicture.MakeArt();
        }
    }

    static string FaultOf(string name, Exception error) => $"the picture \"{name}\" cannot be read: {error.Message}";

    Picture Replace(string name, string fault)
    {
        names.Report<Picture>(name, fault, Placeholder);
        var placeholder = MissingPicture.Make(name);
        pictures[name] = placeholder;
        return placeholder;
    }

    string? FindFile(string name, string ending) => assets.Find(Folder + name, ending) ?? assets.Find(name, ending);

    Picture? ReadPixels(string name) =>
        pixelEndings.Select(ending => FindFile(name, ending)).FirstOrDefault(path => path != null) is { } found
            ? Picture.FromFile(File.ReadAllBytes(found), name) ?? throw new InvalidDataException("it is no picture")
            : null;
}
