using System.Reflection;
using System.Runtime.Loader;
using Kelvo.Engine;
using Kelvo.Engine.Files;
using Kelvo.Engine.Hosts;
using Kelvo.Model.Backend;

namespace Kelvo.Tests.Play;

/// <summary>
/// The game's code loaded once more, as a new process has it: much of its state lies in classes. Engine, model and service
/// have no such state, so all copies and the tests share them, and see a game through its <see cref="World"/>.
/// </summary>
sealed class GameCopy : AssemblyLoadContext
{
    static readonly string[] own = ["Kelvo", "Kelvo.Game", "Kelvo.Tests"];

    public World MakeWorld(Host host, AssetFolder assets) =>
        Find("Kelvo", "GameWorld").GetMethod(nameof(GameWorld.Make))!.CreateDelegate<Func<Host, AssetFolder, World>>()(host, assets);

    /// <summary>Opens the game's service, with a place between the two where replies can get lost.</summary>
    public (IDisposable Service, T Between) OpenService<T>(World world, Func<IBackend, T> intercept) where T : IBackend
    {
        var service = (IDisposable)Activator.CreateInstance(Find("Kelvo", "LocalBackend"), world)!;
        var api = Find("Kelvo.Game", "BACKEND").GetProperty("api")!;
        var between = intercept((IBackend)api.GetValue(null)!);
        api.SetValue(null, between);
        return (service, between);
    }

    /// <summary>The same class, as this copy has it.</summary>
    public Type Find(Type type) => Load(type.Assembly.GetName())?.GetType(type.FullName!, throwOnError: true) ?? type;

    /// <summary>The same value; of the game's own types, tests are given only members of enums.</summary>
    public object? Find(object? value) => value is Enum ? Enum.ToObject(Find(value.GetType()), value) : value;

    protected override Assembly? Load(AssemblyName name) => own.Contains(name.Name) ? Load(name.Name!) : null;

    Type Find(string assembly, string name) => Load(assembly).GetType($"{assembly}.{name}", throwOnError: true)!;

    Assembly Load(string name) => LoadFromAssemblyPath(Path.Combine(AppContext.BaseDirectory, name + ".dll"));
}
