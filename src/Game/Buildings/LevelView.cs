using Game.App;
using Game.Effects;
using Game.Units;
using Game.World;
using R3;

namespace Game.Buildings;

/// <summary>The model of a building or harvestable object. Shows the parts that belong to its level, and animates them.</summary>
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

    /// <summary>The first entry is level 0: not built yet.</summary>
    public IReadOnlyList<LevelViewVo> Levels { get; init; } = [];

    public int CurrentLevel { get; private set; }

    /// <summary>
    /// Whether a change of the level updates only a small part of the model, so that the rest can be revealed later:
    /// geometry among the direct children, and one template.
    /// </summary>
    public bool ShouldApplyForFirstElement { get; set; }

    public int LevelsCount => Levels.Count;

    public int LevelsCountWithOutZero => LevelsCount - 1;

    /// <summary>The instances of the current level's templates.</summary>
    public IReadOnlyList<SceneObject> InstantiateSceneObjects { get; private set; } = [];

    /// <summary>Raised with the level each time the model has been updated.</summary>
    public Observable<int> OnLevelUpdate => _onLevelUpdate;

    // Cached until the geometry changes.
    private ModelClips Clips => _clips ??= new ModelClips(Object);

    public void SetDependencies(Container container)
    {
        _diContainer = container;
        _charactersController = container.Get<ICharactersController>();
        _sceneController = container.Get<ISceneController>();
    }

    /// <summary>Shows the model of a level. Levels above the last entry show the last entry.</summary>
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
        {
            var templates = level >= 0 && level < LevelsCount ? Levels[level].InstantiateTemplates : [];
            UpdateTemplates(root.Object, templates);
        }

        ClearAnimatorCache();
        _onLevelUpdate.OnNext(level);
    }

    public bool HasAnimation(string trigger) => Clips.Has(trigger);

    /// <summary>Plays an animation on the first part that has it, unless the hero is too far away to see it.</summary>
    public void SetAnimationTrigger(string trigger)
    {
        if (IsHeroNear())
            Clips.Play(trigger, isFirstOnly: true);
    }

    /// <summary>Plays an animation on all parts that have it.</summary>
    public void SetAnimationTriggerForAllRootInLevels(string trigger, bool skipCheckPlayerMainDistancePosition)
    {
        if (skipCheckPlayerMainDistancePosition || IsHeroNear())
            Clips.Play(trigger);
    }

    public StateAnimator? GetFirstAnimator() => Object.GetInChildren<StateAnimator>();

    public LevelViewVo? GetCurrentLevelViewVo() => LevelsCount > 0 ? Levels[CurrentLevel] : null;

    /// <summary>Finds an active part of the current model by its name. Template instances are searched first.</summary>
    public Transform? GetTransformInShowGeometryByName(string name)
    {
        foreach (var part in InstantiateSceneObjects.Concat(GetCurrentLevelViewVo()?.ShowGeometry ?? []))
        {
            if (part.Exists() && FindActive(part, name) is { } activePart)
                return activePart.Transform;
        }

        return null;
    }

    /// <summary>Finds all active objects with this name, including the root. The list is reused by the next call.</summary>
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

    /// <summary>
    /// Returns the level that shows a part or template with this name, or the last level if there is none.
    /// </summary>
    public int GetLevelByNameView(string name)
    {
        var level = FindLevel(entry => entry.ShowGeometry.Any(part => part.Name == name));
        if (level < 0)
            level = FindLevel(entry => entry.InstantiateTemplates.Any(template => template.Name == name));
        return level < 0 ? LevelsCount - 1 : level;
    }

    protected override void OnStart() => ClearAnimatorCache();

    private static SceneObject? FindActive(SceneObject root, string name)
    {
        if (!root.Active)
            return null;

        return root.Name == name
            ? root
            : root.Children.Select(child => FindActive(child, name)).FirstOrDefault(static part => part is not null);
    }

    private int FindLevel(Func<LevelViewVo, bool> predicate)
    {
        for (var level = 0; level < LevelsCount; level++)
        {
            if (predicate(Levels[level]))
                return level;
        }

        return -1;
    }

    private bool IsHeroNear() => _sceneController is { IsTravelLevel: true }
        || _charactersController?.CheckPlayerMainDistancePosition(Transform.Position) != false;

    private void ClearAnimatorCache() => _clips = null;

    private void ShowLevelGeometry(IReadOnlyList<SceneObject> parts, bool isVisible)
    {
        foreach (var part in parts)
        {
            if (!part.Exists() || (ShouldApplyForFirstElement && part.Parent != Object))
                continue;

            part.Active = isVisible;
            if (!isVisible)
                continue;

            foreach (var child in part.Children)
                child.Active = true;
        }
    }

    /// <summary>Replaces the instances under the root by those of the given templates.</summary>
    private void UpdateTemplates(SceneObject root, IReadOnlyList<Template> templates)
    {
        var maxCount = ShouldApplyForFirstElement ? 1 : int.MaxValue;
        var newTemplates = templates.Where(template => root.Children.All(child => child.Name != template.Name))
            .Take(maxCount).ToArray();
        var oldInstances = root.Children.Where(child => templates.All(template => template.Name != child.Name))
            .Take(maxCount).ToArray();

        foreach (var instance in oldInstances)
        {
            PoolController.ClearPoolObjects(instance.Transform);
            instance.SafeDestroy();
        }

        foreach (var template in newTemplates)
            InjectInstance(template.Build(root));

        InstantiateSceneObjects = [.. root.Children];
    }

    /// <summary>
    /// Injects harvestable objects and animation helpers. Buildings among the instances are set up by the level.
    /// </summary>
    private void InjectInstance(SceneObject instance)
    {
        foreach (var resource in instance.GetAllInChildren<CollectedResource>(withInactive: true))
        {
            _diContainer?.Inject(resource);
            resource.InitLevelView();
        }

        foreach (var helper in instance.GetAllInChildren<AnimationHelper>(withInactive: true))
            _diContainer?.Inject(helper);
    }
}
