/*
 * Writes the given texts into a new temporary folder and builds a headless world on it, so that a
 * test can load a scene it has spelled out itself. The folder is filled before the world is made
 * on it. Load hands out what a scene holds, and Dispose takes away the world and then the folder.
 */
using Kelvo.Engine;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;

namespace Kelvo.Tests.Files;

/// <summary>An asset folder of a few files, and a world that reads it.</summary>
sealed class WrittenAssets : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("assets-").FullName;

    /// <param name="files">Path below the folder and content of each file.</param>
    public WrittenAssets(params (string Path, string Text)[] files)
    {
        foreach (var (path, text) in files)
        {
            var file = Path.Combine(folder, path);
            // A path may lead through subfolders, which File.WriteAllText would not create.
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, text);
        }

        World = new World(new HeadlessHost(folder), new AssetFolder(folder));
        World.Files.Classes.Add(typeof(WrittenAssets).Assembly);
    }

    public World World { get; }

    public IEnumerable<string> Errors =>
        ((HeadlessHost)World.Host).Lines.Where(line => line.Level == LogLevel.Error).Select(line => line.Message);

    public Node Load(string scene)
    {
        World.Scenes.Load(scene);
        World.Step();
        // A scene without any root fails here.
        return World.Scenes.Active.Roots[0];
    }

    public void Dispose()
    {
        World.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
