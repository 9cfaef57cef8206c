/*
 * Exits with 2 when the arguments are refused; otherwise the chosen mode gives the exit code.
 */
using Kelvo;
using Kelvo.Engine.Files;

if (Options.Read(args, Console.Error) is not { } options)
    return 2;

var assets = AssetFolder.OfProgram();
return options.Shot != null ? SceneShot.Take(options, assets) : PlayedGame.Run(options, assets);
