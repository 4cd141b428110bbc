/*
 * Forwards the outline switch to the Screen module without keeping a copy, so both always agree.
 * Initialize overwrites the current state with the value from the game data.
 */
using Game.Tables;

namespace Game.Effects;

public interface IVisualEffectsService
{
    /// <summary>Whether highlighted objects have outlines.</summary>
    bool OutlineEnabled { get; set; }
}

public sealed class VisualEffectsService(GameData gameData, GameLoop loop) : IVisualEffectsService, IInitialize
{
    private readonly Screen _screen = loop.Module<Screen>();

    public bool OutlineEnabled
    {
        get => _screen.ShowsOutlines;
        set => _screen.ShowsOutlines = value;
    }

    public void Initialize() => OutlineEnabled = gameData.outlineFeatureEnabled;
}
