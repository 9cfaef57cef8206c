using Kelvo.Engine.Files;
using Kelvo.Engine.Text;

namespace Kelvo.Engine.Drawing.Pictures;

/// <summary>
/// The pictures of the asset folder, read when they are first asked for. "icons" is the whole file Sprites/icons.svg,
/// "icons#icon-gold" one group of it.
/// </summary>
public sealed class PictureStore
{
    const string Folder = "Sprites/";

    static readonly string[] pixelEndings = [".png", ".jpg", ".webp"];

    readonly AssetFolder assets;
    readonly ArtReader art;
    readonly ArtCache cache;
    readonly NamedAssets names;
    readonly Dictionary<string, Picture?> pictures = new(StringComparer.OrdinalIgnoreCase);

    /// <param name="cacheFolder">Where understood drawings are stored for the next start; none: nowhere.</param>
    public PictureStore(AssetFolder assets, Typesetting typesetting, DesignFiles files, string? cacheFolder)
    {
        this.assets = assets;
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

            return cache.Read(path, mark < 0 ? "" : name[(mark + 1)..], art.Read) is { } found ? new Picture(name, found) : null;
        }
        catch (Exception error)
        {
            return Replace(name, $"the picture \"{name}\" cannot be read: {error.Message}");
        }
    }

    Picture Replace(string name, string fault)
    {
        names.Report<Picture>(name, fault, "a placeholder is shown");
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
