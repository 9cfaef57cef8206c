using Kelvo;
using Kelvo.Engine;
using Kelvo.Engine.Files;

if (Options.Read(args, Console.Error) is not { } options)
    return 2;

return SceneShot.Take(options, AssetFolder.OfProgram());
