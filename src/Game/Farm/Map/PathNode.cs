namespace Game;

/// <summary>A waypoint of the town's lanes. Its name "3-5" is its place in a grid, and neighbours in the grid are joined.</summary>
public sealed class PathNode : Component
{
    /// <summary>Design pixels that somebody needs to stand in.</summary>
    private const float RoleSize = 100;

    private string[] anis = [];
    private int[] firstRoles = [], onlyRoles = [], rejectRoles = [];

    /// <summary>Whether the way to the neighbour in this direction is open; it must be so from both ends.</summary>
    public bool Up { get; set; } = true;
    public bool Down { get; set; } = true;
    public bool Left { get; set; } = true;
    public bool Right { get; set; } = true;

    /// <summary>The step of the town's restoration that opens the way here; 0 when it is always open.</summary>
    public int EnableIndex { get; set; }

    /// <summary>Walkers may stop here, as they may wherever there is something to do.</summary>
    public bool IsStay { get => field || anis.Length > 0; set; }

    /// <summary>Width and height in design pixels of the ground on which they stand then; without any it is a mere point.</summary>
    public Vector2 RectSize { get; set; }

    public bool IsRectSize => RectSize != Vector2.Zero;

    /// <summary>How many people have room here at once.</summary>
    public int RoleMaxCount => IsRectSize ? (int)(MathF.Ceiling(RectSize.X / RoleSize) + MathF.Ceiling(RectSize.Y / RoleSize)) : 1;

    /// <summary>What people can do here while they stay, as "dance eatingA".</summary>
    public string Anis { get => string.Join(' ', anis); set => anis = value.Split(' ', StringSplitOptions.RemoveEmptyEntries); }

    /// <summary>Only women stop here, or only men.</summary>
    public RoleSex OnlySex { get; set; }

    /// <summary>The numbers of those who come first here: others stop only when they find no other place.</summary>
    public string FirstRoles { get => string.Join(' ', firstRoles); set => firstRoles = Numbers(value); }

    /// <summary>The numbers of those for whom the place is kept; without any it is for all.</summary>
    public string OnlyRoles { get => string.Join(' ', onlyRoles); set => onlyRoles = Numbers(value); }

    /// <summary>The numbers of those who don't like it here.</summary>
    public string RejectRoles { get => string.Join(' ', rejectRoles); set => rejectRoles = Numbers(value); }

    /// <summary>The area to which it belongs; null for the town itself.</summary>
    public AreaGroup? Area { get; set; }

    public bool IsForAll => onlyRoles.Length == 0;

    /// <summary>Knows the town's restoration.</summary>
    public static Func<int, bool> IsStepFinished { get; set; } = static _ => true;

    public (int X, int Y) Key
    {
        get
        {
            var dash = Object.Name.IndexOf('-');
            return (int.Parse(Object.Name.AsSpan(0, dash)), int.Parse(Object.Name.AsSpan(dash + 1)));
        }
    }

    public bool CheckIsEnable() => Area is not { IsLocked: true } && (EnableIndex == 0 || IsStepFinished(EnableIndex));

    public bool CheckHaveAni(string ani) => Array.IndexOf(anis, ani) >= 0;

    /// <summary>Any of the things to do here that a figure knows how to, or null.</summary>
    public string? PickAni(Skeleton figure)
    {
        var (picked, known) = ((string?)null, 0);
        foreach (var ani in anis)
            if (figure.Has(ani) && Dice.Range(0, ++known) == 0) picked = ani;
        return picked;
    }

    /// <summary>Anywhere on its ground.</summary>
    public Vector2 GetNodeVec() => Object.LocalPosition + new Vector2(Dice.Range(-0.5f, 0.5f), Dice.Range(-0.5f, 0.5f)) * RectSize / 100;

    /// <summary>One of the townspeople may stop here.</summary>
    public bool CheckIsMacth(int roleID, RoleSex sex) =>
        IsStay && (IsForAll || CheckIsOnlyRole(roleID)) && Array.IndexOf(rejectRoles, roleID) < 0 && (OnlySex == RoleSex.Agender || OnlySex == sex);

    /// <summary>The place is kept for them, perhaps with some others.</summary>
    public bool CheckIsOnlyRole(int roleID) => Array.IndexOf(onlyRoles, roleID) >= 0;

    /// <summary>Nobody comes before them here.</summary>
    public bool CheckIsFirstRole(int roleID) => firstRoles.Length == 0 || Array.IndexOf(firstRoles, roleID) >= 0;

    /// <summary>Adds the waypoints that one can walk to from here.</summary>
    public void CollectNeighbours(GameMapManager map, List<PathNode> into)
    {
        var (x, y) = Key;
        if (Up && map.NodeAt(x, y + 1) is { Down: true } above) into.Add(above);
        if (Down && map.NodeAt(x, y - 1) is { Up: true } below) into.Add(below);
        if (Left && map.NodeAt(x - 1, y) is { Right: true } left) into.Add(left);
        if (Right && map.NodeAt(x + 1, y) is { Left: true } right) into.Add(right);
    }

    /// <summary>Adds the waypoints that lie at its corners, whether a lane leads there or not.</summary>
    public void CollectSkewNeighbours(GameMapManager map, List<PathNode> into)
    {
        var (x, y) = Key;
        foreach (var (right, up) in (ReadOnlySpan<(int, int)>)[(-1, 1), (1, 1), (-1, -1), (1, -1)])
            if (map.NodeAt(x + right, y + up) is { } corner) into.Add(corner);
    }

    private static int[] Numbers(string text) => Array.ConvertAll(text.Split(' '), int.Parse);
}
