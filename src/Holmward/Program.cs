/*
 * Starts the desktop program: the option callbacks set two local flags, which the closure given to
 * Run reads when it starts the scenes and the log.
 */
using Content;
using Content.Scenes;
using Engine.Desktop;
using Game.App;

var isVerbose = false;
var isDebug = false;
var options = new ProgramOptions()
    .With(new ProgramOption("--console", "", "Enable the developer console, which F1 opens", _ => isDebug = true))
    .With(new ProgramOption("--verbose", "", "Log everything, not only errors", _ => isVerbose = true));
return DesktopProgram.Run(options, args, "play [SCENE] [OPTION]...", () =>
{
    HomeBaking.Begin();
    DesktopProgram.Play(options, "Holmward", loop =>
    {
        // The first free word on the command line names the scene; without one, the splash scene
        // opens.
        GameScenes.Begin(loop, options.Words.FirstOrDefault(PrefsKeys.SplashSceneName), isDebug);
        if (isVerbose)
            Log.Minimum = LogLevel.Info;
    }, prepare: static loop => GameContent.Begin(loop.Module<Assets>()));
});
