using Engine.Logging;
using Engine.Loop;

namespace Engine.Scenes;

/// <summary>
/// Loads a scene over several frames. At a progress of 0.9 everything is prepared, and the scene opens as soon as it
/// may.
/// </summary>
public sealed class SceneLoad
{
    private const float Prepared = 0.9f;

    private readonly Stage _stage;
    private readonly SceneRecipe _recipe;
    private readonly List<Action> _steps;
    private int _next;

    internal SceneLoad(Stage stage, SceneRecipe recipe)
    {
        _stage = stage;
        _recipe = recipe;
        _steps = recipe.Prepare?.Invoke().ToList() ?? [];
        stage.Loop.On(LoopPhase.Timers, Step);
    }

    public event Action<Scene>? Completed;

    /// <summary>Raised instead of <see cref="Completed"/> if the scene couldn't be built.</summary>
    public event Action<Exception>? Failed;

    public float Progress { get; private set; }

    /// <summary>Also true if the scene couldn't be built, so that nothing waits for it for ever.</summary>
    public bool IsDone => Scene is not null || Error is not null;

    public Exception? Error { get; private set; }

    public Scene? Scene { get; private set; }

    public bool MayOpen { get; set; } = true;

    private void Step()
    {
        if (_next < _steps.Count)
        {
            try
            {
                _steps[_next]();
            }
            catch (Exception exception)
            {
                Log.Exception(exception, _recipe.Name);
            }

            _next++;
            Progress = Prepared * _next / _steps.Count;
            return;
        }

        Progress = Prepared;
        if (!MayOpen)
            return;

        _stage.Loop.Off(LoopPhase.Timers, Step);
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
