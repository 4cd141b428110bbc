using Content.Scenes;
using Engine.Desktop;

var options = new ProgramOptions();
return DesktopProgram.Run(options, args, "play [OPTION]...",
    () => DesktopProgram.Play(options, "Holmward", loop => GameScenes.Begin(loop)));
