namespace Engine.Navigation;

/// <summary>
/// The walkable ground as blocks of two by two nodes, and the links between them. Obstacles with their clearance are
/// always wider than a block, so blocks never connect separate areas nor separate connected ones.
/// </summary>
internal sealed class WalkGraph
{
    public const float BlockSize = 2 * GroundGrid.Step;

    // Bits of Links, in the order of Steps: the straight directions come first.
    public const int East = 1;
    public const int West = 2;
    public const int North = 4;
    public const int South = 8;
    private const int NorthEast = 16;
    public const int SouthWest = 128;
    private const int AllStraight = East | West | North | South;

    // Bits of _openNodes.
    private const int NodeSouthWest = 1;
    private const int NodeSouthEast = 2;
    private const int NodeNorthWest = 4;
    private const int NodeNorthEast = 8;

    private readonly ClearanceMap _map;

    /// <summary>For each block which of its nodes are walkable, as bits.</summary>
    private readonly byte[] _openNodes;

    public WalkGraph(ClearanceMap map)
    {
        _map = map;
        Width = map.Grid.Width / 2;
        Depth = map.Grid.Depth / 2;

        _openNodes = new byte[Width * Depth];
        Links = new byte[Width * Depth];
        Steps = [1, -1, Width, -Width, Width + 1, Width - 1, -Width + 1, -Width - 1];
    }

    public int Width { get; }

    public int Depth { get; }

    public int Count => Width * Depth;

    /// <summary>For each block the directions in which it can be left, as bits in the order of <see cref="Steps"/>.</summary>
    public byte[] Links { get; }

    /// <summary>Differences between the index of a block and those of its eight neighbours.</summary>
    public int[] Steps { get; }

    public bool IsOpen(int block) => _openNodes[block] != 0;

    public void Bake(GridRect nodes)
    {
        var rect = new GridRect(nodes.X0 / 2, nodes.Z0 / 2, (nodes.X1 + 1) / 2, (nodes.Z1 + 1) / 2);
        var all = new GridRect(1, 1, Width - 1, Depth - 1);
        var changedBlocks = rect.Within(all);
        for (var z = changedBlocks.Z0; z < changedBlocks.Z1; z++)
        {
            for (var x = changedBlocks.X0; x < changedBlocks.X1; x++)
                _openNodes[z * Width + x] = OpenNodes(x, z);
        }

        // Straight links also depend on the neighbours, and diagonal ones on the straight links of these.
        var straightRect = rect.Grown(1).Within(all);
        for (var z = straightRect.Z0; z < straightRect.Z1; z++)
        {
            for (var x = straightRect.X0; x < straightRect.X1; x++)
                Links[z * Width + x] = StraightLinks(z * Width + x);
        }

        var diagonalRect = rect.Grown(2).Within(all);
        for (var z = diagonalRect.Z0; z < diagonalRect.Z1; z++)
        {
            for (var x = diagonalRect.X0; x < diagonalRect.X1; x++)
                AddDiagonalLinks(z * Width + x);
        }
    }

    /// <summary>Whether something closed is next to the block.</summary>
    public bool IsAtBorder(int block) => (Links[block] & AllStraight) != AllStraight;

    /// <summary>Column and row of the block at a point. They may lie outside the graph.</summary>
    public (int X, int Z) CoordinatesOf(Vector2 point)
    {
        var cell = (point - _map.Grid.Origin) / BlockSize;
        return ((int)MathF.Floor(cell.X), (int)MathF.Floor(cell.Y));
    }

    /// <summary>The block of a walkable point, or -1.</summary>
    public int BlockAt(Vector2 point)
    {
        var node = (point - _map.Grid.Origin) / GroundGrid.Step;
        var x = (int)MathF.Round(node.X) / 2;
        var z = (int)MathF.Round(node.Y) / 2;
        if (x < 1 || z < 1 || x >= Width - 1 || z >= Depth - 1)
            return -1;

        var block = z * Width + x;
        if (_openNodes[block] != 0)
            return block;

        // A point on the border belongs to the nearest open block beside it.
        var shortestDistance = float.MaxValue;
        var nearest = -1;
        foreach (var step in Steps)
        {
            var neighbour = block + step;
            if (_openNodes[neighbour] == 0)
                continue;

            var distance = Vector2.DistanceSquared(PointOf(neighbour), point);
            if (distance < shortestDistance)
            {
                shortestDistance = distance;
                nearest = neighbour;
            }
        }

        return nearest;
    }

    /// <summary>The node of an open block with the most clearance.</summary>
    public Vector2 PointOf(int block)
    {
        var x = block % Width * 2;
        var z = block / Width * 2;
        var node = z * _map.Grid.Width + x;

        var mostClearance = _map.Clearance[node];
        var bestX = 0;
        var bestZ = 0;
        for (var i = 1; i < 4; i++)
        {
            var clearance = _map.Clearance[node + (i & 1) + (i >> 1) * _map.Grid.Width];
            if (clearance > mostClearance)
            {
                mostClearance = clearance;
                bestX = i & 1;
                bestZ = i >> 1;
            }
        }

        return _map.Grid.PointAt(x + bestX, z + bestZ);
    }

    /// <summary>The centre of a block, which may not be walkable.</summary>
    public Vector2 CenterOf(int block) =>
        _map.Grid.PointAt(block % Width * 2, block / Width * 2) + new Vector2(GroundGrid.Step / 2);

    private byte OpenNodes(int x, int z)
    {
        var node = z * 2 * _map.Grid.Width + x * 2;
        var northernNode = node + _map.Grid.Width;
        var clearance = _map.Clearance;
        return (byte)(BitIfOpen(node, NodeSouthWest) | BitIfOpen(node + 1, NodeSouthEast)
            | BitIfOpen(northernNode, NodeNorthWest) | BitIfOpen(northernNode + 1, NodeNorthEast));

        int BitIfOpen(int index, int bit) => clearance[index] >= 0 ? bit : 0;
    }

    private byte StraightLinks(int block)
    {
        int ownNodes = _openNodes[block];
        if (ownNodes == 0)
            return 0;

        var links = 0;
        if (AreLinkedEastwards(ownNodes, _openNodes[block + 1]))
            links |= East;
        if (AreLinkedEastwards(_openNodes[block - 1], ownNodes))
            links |= West;
        if (AreLinkedNorthwards(ownNodes, _openNodes[block + Width]))
            links |= North;
        if (AreLinkedNorthwards(_openNodes[block - Width], ownNodes))
            links |= South;
        return (byte)links;
    }

    // Neighbours are linked where open nodes face each other across their common side. Where obstacles nearly touch,
    // there may be a neck: a passage through the cell between two blocks, from its south-west to its north-east.
    private static bool AreLinkedEastwards(int west, int east) =>
        (west >> 1 & east & (NodeSouthWest | NodeNorthWest)) != 0 || IsNeck(west, NodeSouthEast, east, NodeNorthWest);

    private static bool AreLinkedNorthwards(int south, int north) =>
        (south >> 2 & north & (NodeSouthWest | NodeSouthEast)) != 0 || IsNeck(south, NodeNorthWest, north, NodeSouthEast);

    // Diagonal steps need both ways round the corner to be open, so that no path cuts it.
    private void AddDiagonalLinks(int block)
    {
        var straightLinks = Links[block] & AllStraight;
        var links = straightLinks;
        for (var i = 0; i < 4; i++)
        {
            // Indices in Steps of the two straight directions between which the diagonal lies.
            var eastOrWest = (i & 1) == 0 ? 0 : 1;
            var northOrSouth = i < 2 ? 2 : 3;
            var canStart = (straightLinks >> eastOrWest & straightLinks >> northOrSouth & 1) != 0;
            if (!canStart)
                continue;

            var linksBeside = Links[block + Steps[eastOrWest]];
            var linksAhead = Links[block + Steps[northOrSouth]];
            var canArrive = (linksBeside >> northOrSouth & linksAhead >> eastOrWest & 1) != 0;
            if (canArrive)
                links |= NorthEast << i;
        }

        if (IsNeck(_openNodes[block], NodeNorthEast, _openNodes[block + Width + 1], NodeSouthWest))
            links |= NorthEast;
        if (IsNeck(_openNodes[block - Width - 1], NodeNorthEast, _openNodes[block], NodeSouthWest))
            links |= SouthWest;
        Links[block] = (byte)links;
    }

    private static bool IsNeck(int from, int fromNode, int to, int toNode) => (from & fromNode) != 0 && (to & toNode) != 0;
}
