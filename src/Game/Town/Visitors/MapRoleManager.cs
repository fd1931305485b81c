namespace Game;

/// <summary>The people of the town, wherever they are on the map.</summary>
public sealed class MapRoleManager : SingletonComponent<MapRoleManager>
{
    private readonly List<RoleBaseView> roles = [];
    private readonly List<PathNode> free = [];

    public IReadOnlyList<RoleBaseView> Roles => roles;

    /// <summary>Everybody in the town is happy about what was built.</summary>
    public void ShowBuildRoleFace()
    {
        foreach (var role in roles) role.ShowBuildAni();
    }

    /// <summary>Somebody begins to talk to the player: the map moves to them.</summary>
    public void ShowRoleTalk(int roleID)
    {
        foreach (var role in roles)
            if (role.Role.ID == roleID && role.ShowTalkAni()) GameMapManager.Instance!.SetMapMoveTo(role.Object);
    }

    /// <summary>The end of a wish, as those see it who are on the map.</summary>
    public void ShowRoleSellCom(RoleNeedGoodObj need, bool isSuccess)
    {
        foreach (var role in roles)
            if (role.Role.ID == need.RoleId) role.ShowRoleSellCom(isSuccess);
    }

    /// <summary>Shows what everybody wants now.</summary>
    public void RefreshRoleFace()
    {
        foreach (var role in roles) role.RefreshFace();
    }

    /// <summary>Somewhere to stay where nobody else does or wants to, if there is such a place.</summary>
    public PathNode? FindRandomMoveByRole(RoleBaseView role)
    {
        free.Clear();
        foreach (var node in GameMapManager.Instance!.Lanes)
            if (node.IsStay && !IsTaken(node)) free.Add(node);
        return free.Count > 0 ? Dice.Pick(free) : null;
    }

    protected override void Started()
    {
        free.Capacity = GameMapManager.Instance!.Lanes.Length;
        foreach (var row in RoleListRow.Rows)
        {
            var role = SceneObjectPool.CreateObject("Map/Roles/Role", Object).Get<RoleBaseView>()!;
            role.InitData(row, FindRandomMoveByRole(role)!);
            roles.Add(role);
        }
    }

    private bool IsTaken(PathNode node)
    {
        foreach (var role in roles)
            if (role.CurrNode == node || role.Goal == node) return true;
        return false;
    }
}
