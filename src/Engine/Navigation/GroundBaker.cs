namespace Engine.Navigation;

/// <summary>Updates the maps of the walkable ground when surfaces or obstacles change.</summary>
/// <param name="kinds">The kinds of ground, each for units that need a certain clearance.</param>
internal sealed class GroundBaker((string Name, float Clearance)[] kinds)
{
    private readonly List<NavigationSurface> _surfaces = [];
    private readonly List<NavigationObstacle> _obstacles = [];

    /// <summary>Where surfaces were added or removed since the last update.</summary>
    private readonly List<(Vector2 Min, Vector2 Max)> _surfaceChanges = [];

    /// <summary>
    /// Where obstacles were removed since the last update. The update itself adds those that are new, have moved or have
    /// changed.
    /// </summary>
    private readonly List<(Vector2 Min, Vector2 Max)> _obstacleChanges = [];

    private GroundGrid? _grid;
    private ShoreMap? _shore;

    public List<NavigationSurface> Surfaces => _surfaces;

    /// <summary>One area for each kind, in the same order; empty while there is no ground.</summary>
    public WalkArea[] Areas { get; private set; } = [];

    /// <summary>
    /// Whether obstacles have disappeared. Their ground opens at once, since nothing invisible should block the way.
    /// If the ground itself has disappeared, there is nothing to open.
    /// </summary>
    public bool HasLostObstacles => _obstacleChanges.Count > 0 && _surfaceChanges.Count == 0;

    public void Add(NavigationSurface surface)
    {
        _surfaces.Add(surface);
        _surfaceChanges.Add(surface.Ground.Extent);
    }

    public void Remove(NavigationSurface surface)
    {
        _surfaces.Remove(surface);
        surface.IsBaked = false;
        _surfaceChanges.Add(surface.Ground.Extent);
    }

    public void Add(NavigationObstacle obstacle) => _obstacles.Add(obstacle);

    public void Remove(NavigationObstacle obstacle)
    {
        _obstacles.Remove(obstacle);
        AddChange(obstacle.BakedShape);
        obstacle.BakedShape = null;
    }

    /// <summary>Makes the next update start from scratch.</summary>
    public void Reset()
    {
        _grid = null;
        Areas = [];
    }

    /// <summary>Bakes what has changed since the last time, and returns whether anything has.</summary>
    public bool Update()
    {
        foreach (var obstacle in _obstacles)
        {
            var currentShape = obstacle.Measure();
            if (obstacle.BakedShape == currentShape)
                continue;

            AddChange(obstacle.BakedShape);
            AddChange(currentShape);
            obstacle.BakedShape = currentShape;
        }

        bool hasChanged;
        if (_surfaces.Count == 0)
        {
            hasChanged = Areas.Length > 0;
            Reset();
        }
        else
        {
            hasChanged = BakeChanges();
        }

        foreach (var surface in _surfaces)
            surface.IsBaked = true;

        _surfaceChanges.Clear();
        _obstacleChanges.Clear();
        return hasChanged;
    }

    private bool BakeChanges()
    {
        if (_grid is null || !_surfaces.TrueForAll(IsInGrid))
        {
            CreateGrid();
            return true;
        }

        foreach (var (min, max) in _surfaceChanges)
        {
            var rect = RectAround(min, max);
            _shore!.Bake(_surfaces, rect);
            BakeAreas(rect);
        }

        foreach (var (min, max) in _obstacleChanges)
            BakeAreas(RectAround(min, max));

        if (_surfaceChanges.Count + _obstacleChanges.Count == 0)
            return false;

        foreach (var area in Areas)
            area.FinishBake();
        return true;

        bool IsInGrid(NavigationSurface surface) =>
            _grid.Contains(surface.Ground.Extent.Min, surface.Ground.Extent.Max);
    }

    private void CreateGrid()
    {
        var (min, max) = _surfaces[0].Ground.Extent;
        foreach (var surface in _surfaces)
        {
            min = Vector2.Min(min, surface.Ground.Extent.Min);
            max = Vector2.Max(max, surface.Ground.Extent.Max);
        }

        var grid = new GroundGrid(min, max);
        _grid = grid;
        _shore = new ShoreMap(grid);
        Areas = Array.ConvertAll(kinds, kind => new WalkArea(grid, kind.Clearance));

        _shore.Bake(_surfaces, grid.All);
        BakeAreas(grid.All);
        foreach (var area in Areas)
            area.FinishBake();
    }

    private void BakeAreas(GridRect rect)
    {
        if (rect.IsEmpty)
            return;

        for (var i = 0; i < Areas.Length; i++)
        {
            var area = Areas[i];
            var areaBit = 1 << i;
            area.Map.Bake(_shore!, rect);
            foreach (var obstacle in _obstacles)
            {
                if (obstacle.BakedShape is { } baked && (baked.Areas & areaBit) != 0)
                    area.Map.Close(baked.Shape, rect);
            }

            area.Graph.Bake(rect);
        }
    }

    private GridRect RectAround(Vector2 min, Vector2 max) =>
        _grid!.Cover(min - new Vector2(ShoreMap.Band), max + new Vector2(ShoreMap.Band));

    private void AddChange((Footprint Shape, int Areas)? obstacle)
    {
        if (obstacle is { Shape: var shape })
            _obstacleChanges.Add((shape.Min, shape.Max));
    }
}
