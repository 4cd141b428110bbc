using Game.Effects;
using Game.Harvest;
using Game.Units;
using Game.World;
using R3;

namespace Game.Buildings;

/// <summary>The look of a building or of a tree: shows the geometry of its level, and animates it.</summary>
public sealed class LevelView : SceneComponent
{
    private readonly Subject<int> _onLevelUpdate = new();
    private readonly List<Transform> _allChildByNameInCurrentLevelCache = [];
    private Container? _diContainer;
    private ICharactersController? _charactersController;
    private ISceneController? _sceneController;
    private ModelClips? _clips;

    /// <summary>Parent of the copies of <see cref="LevelViewVo.InstantiateTemplates"/>.</summary>
    public Transform? InstantiateTemplatesRoots { get; init; }

    /// <summary>The first one is the look of level 0: not built yet.</summary>
    public IReadOnlyList<LevelViewVo> Levels { get; init; } = [];

    public int CurrentLevel { get; private set; }

    /// <summary>
    /// Holds most of the next look back, so that it can be revealed later: only direct children change, and of the
    /// templates one goes and one comes.
    /// </summary>
    public bool ShouldApplyForFirstElement { get; set; }

    public int LevelsCount => Levels.Count;

    public int LevelsCountWithOutZero => LevelsCount - 1;

    /// <summary>The copies that stand there now.</summary>
    public IReadOnlyList<SceneObject> InstantiateSceneObjects { get; private set; } = [];

    /// <summary>Brings the level whenever it was applied.</summary>
    public Observable<int> OnLevelUpdate => _onLevelUpdate;

    // Looked up when needed and forgotten with every change of the geometry.
    private ModelClips Clips => _clips ??= new ModelClips(Object);

    public void SetDependencies(Container container)
    {
        _diContainer = container;
        _charactersController = container.Get<ICharactersController>();
        _sceneController = container.Get<ISceneController>();
    }

    /// <summary>A level beyond the last look shows the last one.</summary>
    public void SetLevel(int value)
    {
        CurrentLevel = Math.Min(value, LevelsCount - 1);
        UpdateLevels();
    }

    public void UpdateLevels()
    {
        if (LevelsCount > 0)
            ShowLevels();
    }

    public void ShowLevels()
    {
        var level = CurrentLevel;
        foreach (var entry in Levels.Take(level + 1))
        {
            ShowLevelGeometry(entry.HideGeometry, false);
            ShowLevelGeometry(entry.ShowGeometry, true);
        }

        if (InstantiateTemplatesRoots is { } root)
            UpdateTemplates(root.Object, level >= 0 && level < LevelsCount ? Levels[level].InstantiateTemplates : []);
        ForgetAnimators();
        _onLevelUpdate.OnNext(level);
    }

    public bool HasAnimation(string trigger) => Clips.Has(trigger);

    /// <summary>Animates the first part that can be, unless the hero is too far away to see it.</summary>
    public void SetAnimationTrigger(string trigger)
    {
        if (IsHeroNear())
            Clips.Play(trigger, isFirstOnly: true);
    }

    /// <summary>Animates every part that can be.</summary>
    public void SetAnimationTriggerForAllRootInLevels(string trigger, bool skipCheckPlayerMainDistancePosition)
    {
        if (skipCheckPlayerMainDistancePosition || IsHeroNear())
            Clips.Play(trigger);
    }

    public StateAnimator? GetFirstAnimator() => Object.GetInChildren<StateAnimator>();

    public LevelViewVo? GetCurrentLevelViewVo() => LevelsCount > 0 ? Levels[CurrentLevel] : null;

    /// <summary>A part of the present look, among the copied templates first.</summary>
    public Transform? GetTransformInShowGeometryByName(string name)
    {
        foreach (var part in InstantiateSceneObjects.Concat(GetCurrentLevelViewVo()?.ShowGeometry ?? []))
        {
            if (part.Exists() && FindActive(part, name) is { } found)
                return found.Transform;
        }

        return null;
    }

    /// <summary>All active parts of this name, the root included. The list is good until the next call.</summary>
    public IReadOnlyList<Transform> GetAllChildByNameInCurrentLevel(string name, Transform root)
    {
        _allChildByNameInCurrentLevelCache.Clear();
        Collect(root.Object);
        return _allChildByNameInCurrentLevelCache;

        void Collect(SceneObject part)
        {
            if (!part.Active)
                return;
            if (part.Name == name)
                _allChildByNameInCurrentLevelCache.Add(part.Transform);
            foreach (var child in part.Children)
                Collect(child);
        }
    }

    /// <summary>The level that shows a part or template of this name; the last one if none does.</summary>
    public int GetLevelByNameView(string name)
    {
        var level = FindLevel(entry => entry.ShowGeometry.Any(part => part.Name == name));
        if (level < 0)
            level = FindLevel(entry => entry.InstantiateTemplates.Any(template => template.Name == name));
        return level < 0 ? LevelsCount - 1 : level;
    }

    protected override void OnStart() => ForgetAnimators();

    private static SceneObject? FindActive(SceneObject root, string name)
    {
        if (!root.Active)
            return null;
        return root.Name == name
            ? root
            : root.Children.Select(child => FindActive(child, name)).FirstOrDefault(static found => found is not null);
    }

    private int FindLevel(Func<LevelViewVo, bool> fits)
    {
        for (var level = 0; level < LevelsCount; level++)
        {
            if (fits(Levels[level]))
                return level;
        }

        return -1;
    }

    private bool IsHeroNear() => _sceneController is { IsTravelLevel: true }
        || _charactersController?.CheckPlayerMainDistancePosition(Transform.Position) != false;

    private void ForgetAnimators()
    {
        _clips = null;
    }

    private void ShowLevelGeometry(IReadOnlyList<SceneObject> parts, bool show)
    {
        foreach (var part in parts)
        {
            if (!part.Exists() || (ShouldApplyForFirstElement && part.Parent != Object))
                continue;
            part.Active = show;
            if (!show)
                continue;
            foreach (var child in part.Children)
                child.Active = true;
        }
    }

    private void UpdateTemplates(SceneObject root, IReadOnlyList<Template> wanted)
    {
        var most = ShouldApplyForFirstElement ? 1 : int.MaxValue;
        var missing = wanted.Where(template => root.Children.All(child => child.Name != template.Name))
            .Take(most).ToArray();
        var superfluous = root.Children.Where(child => wanted.All(template => template.Name != child.Name))
            .Take(most).ToArray();
        foreach (var child in superfluous)
        {
            PoolController.ClearPoolObjects(child.Transform);
            child.SafeDestroy();
        }

        foreach (var template in missing)
            Prepare(template.Build(root));
        InstantiateSceneObjects = [.. root.Children];
    }

    // Only these get their services here: the level itself takes in the buildings among the copies.
    private void Prepare(SceneObject made)
    {
        foreach (var resource in made.GetAllInChildren<CollectedResource>(withInactive: true))
        {
            _diContainer?.Inject(resource);
            (resource as InteractiveObject)?.InitLevelView();
        }

        foreach (var helper in made.GetAllInChildren<AnimationHelper>(withInactive: true))
            _diContainer?.Inject(helper);
    }
}
