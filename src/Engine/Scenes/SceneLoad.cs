using Engine.Logging;
using Engine.Loop;

namespace Engine.Scenes;

/// <summary>
/// Loads a scene over several frames. At a progress of 0.9 everything is prepared, and the scene opens as soon as it
/// may.
/// </summary>
public sealed class SceneLoad
{
    private const float PreparedProgress = 0.9f;

    private readonly Stage _stage;
    private readonly SceneRecipe _recipe;
    private readonly List<Action> _steps;
    private int _nextStep;

    internal SceneLoad(Stage stage, SceneRecipe recipe)
    {
        _stage = stage;
        _recipe = recipe;
        _steps = recipe.Prepare?.Invoke().ToList() ?? [];
        stage.Loop.On(LoopPhase.Timers, Continue);
    }

    public event Action<Scene>? Completed;

    /// <summary>Raised instead of <see cref="Completed"/> if the scene couldn't be built.</summary>
    public event Action<Exception>? Failed;

    public float Progress { get; private set; }

    /// <summary>
    /// Whether loading has ended. Also true if the scene couldn't be built, so that nothing waits for it for ever.
    /// </summary>
    public bool IsDone => Scene is not null || Error is not null;

    public Exception? Error { get; private set; }

    public Scene? Scene { get; private set; }

    public bool MayOpen { get; set; } = true;

    private void Continue()
    {
        if (_nextStep < _steps.Count)
        {
            RunNextStep();
            return;
        }

        Progress = PreparedProgress;
        if (MayOpen)
            Open();
    }

    private void RunNextStep()
    {
        try
        {
            _steps[_nextStep]();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, _recipe.Name);
        }

        _nextStep++;
        Progress = PreparedProgress * _nextStep / _steps.Count;
    }

    private void Open()
    {
        _stage.Loop.Off(LoopPhase.Timers, Continue);
        try
        {
            Scene = _stage.Load(_recipe.Name);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, _recipe.Name);
            Error = exception;
            Failed.InvokeSafely(exception);
            return;
        }

        Progress = 1;
        Completed.InvokeSafely(Scene);
    }
}
