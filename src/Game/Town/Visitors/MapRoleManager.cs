namespace Game;

/// <summary>The people of the town, wherever they are on the map.</summary>
public sealed class MapRoleManager : SingletonComponent<MapRoleManager>
{
    /// <summary>How far above the middle of the screen there is room during a talk.</summary>
    private const float TalkHeight = 420;

    /// <summary>Seconds between two looks at the clock.</summary>
    private const float LookEvery = 60;

    /// <summary>More people than this are a crowd in one area.</summary>
    private const int AreaMaxCount = 10;

    private readonly List<RoleBaseView> roles = [];
    private readonly List<PathNode> free = [];

    private readonly string[][] timeSlotAnis = [[], [], [], []];
    private string[] anisNow = [];
    private double nextLook;

    public IReadOnlyList<RoleBaseView> Roles => roles;

    // What people like to do: each hour is one of four times, one after another.
    public string AnisMorning { set => timeSlotAnis[0] = value.Split(' '); }
    public string AnisNoon { set => timeSlotAnis[1] = value.Split(' '); }
    public string AnisAfternoon { set => timeSlotAnis[2] = value.Split(' '); }
    public string AnisNight { set => timeSlotAnis[3] = value.Split(' '); }

    // Asking for the local hour leaves a little garbage.
    private string[] AnisNow
    {
        get
        {
            if (Clock.Now < nextLook) return anisNow;
            nextLook = Clock.Now + LookEvery;
            return anisNow = timeSlotAnis[Outside.Current.Now.LocalDateTime.Hour % timeSlotAnis.Length];
        }
    }

    /// <summary>Nobody is seen on the farms of others.</summary>
    public static void InitRoleView() => Instance?.Object.SetActive(!GameMapManager.IsPetSearchMode);

    /// <summary>Everybody in the town is happy about what was built.</summary>
    public void ShowBuildRoleFace()
    {
        foreach (var role in roles) role.ShowBuildAni();
    }

    /// <summary>Somebody begins to talk to the player. They, or what they talk about, are seen above the large portraits.</summary>
    public void ShowRoleTalk(int roleID, SceneObject? topic)
    {
        foreach (var role in roles)
            if (role.Role.ID == roleID && role.ShowTalkAni()) topic ??= role.Object;
        if (topic is not null) GameMapManager.Instance!.SetMapMoveByVec(GameMapManager.Instance.PointOf(topic) - new Vector2(0, TalkHeight));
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

    /// <summary>
    /// Somewhere to stay that has room beside those who are there or on their way, if there is such a place. Every other time it is one that
    /// has to offer what people like at this hour. Places where others come first are left to the end.
    /// </summary>
    public PathNode? FindRandomMoveByRole(RoleListRow role)
    {
        Collect(role, onlyWithAni: Dice.Range(0, 2) == 0, onlyFirst: true);
        if (free.Count == 0) Collect(role, onlyWithAni: false, onlyFirst: true);
        if (free.Count == 0) Collect(role, onlyWithAni: false, onlyFirst: false);
        return free.Count > 0 ? Dice.Pick(free) : null;
    }

    /// <summary>No more people are at a waypoint, or in its area, than there is room for.</summary>
    public bool CheckRolesCountPass(PathNode node)
    {
        var (here, near) = (0, 0);
        foreach (var role in roles)
        {
            if (role.CurrNode == node) here++;
            if (role.CurrNode.Area == node.Area) near++;
        }
        return here <= node.RoleMaxCount && near <= AreaMaxCount;
    }

    /// <summary>How far from a spot the next one of the others stands or is going to.</summary>
    public float RoomAt(Vector2 spot, RoleBaseView asking)
    {
        var least = float.MaxValue;
        foreach (var role in roles)
            if (role != asking) least = Math.Min(least, Vector2.Distance(spot, role.Spot));
        return least;
    }

    /// <summary>One of the places that are kept for somebody, or null.</summary>
    public static PathNode? GetRandomOnlyNodesByRole(int roleID) =>
        GameMapManager.Instance!.Lanes.Where(node => node.CheckIsOnlyRole(roleID)).ToList() is { Count: > 0 } kept ? Dice.Pick(kept) : null;

    /// <summary>What there is to do at a place at this hour, or null.</summary>
    public string? FindAni(PathNode place)
    {
        foreach (var ani in AnisNow)
            if (place.CheckHaveAni(ani)) return ani;
        return null;
    }

    /// <summary>The number of whoever is nearest to a place.</summary>
    public int GetNearbyRole(Vector2 place) => roles.MinBy(role => Vector2.Distance(role.Object.Position, place))?.Role.ID ?? 0;

    protected override void Started()
    {
        var map = GameMapManager.Instance!;
        free.Capacity = map.Lanes.Length;
        // Customers from before stand near the gate, and who has thought of something since then comes now.
        var customers = RoleListRow.Rows.Where(static row => RoleNeeds.Find(row.ID) is not null).ToList();
        RoleNeeds.RefreshNewRole();
        foreach (var row in RoleListRow.Rows.Where(static row => row.UnlockLv <= Progress.SelectLevel.Value))
        {
            var role = SceneObjectPool.CreateObject("Map/Roles/Role", Object).Get<RoleBaseView>()!;
            var (number, isArriving) = (customers.IndexOf(row), RoleNeeds.Find(row.ID) is not null && !customers.Contains(row));
            role.InitData(row, isArriving ? map.NodeAt(0, 0)! : number >= 0 ? map.NodeAt(2 + number % 2, 0)! : FindRandomMoveByRole(row)!, isArriving);
            roles.Add(role);
        }
    }

    private void Collect(RoleListRow role, bool onlyWithAni, bool onlyFirst)
    {
        free.Clear();
        foreach (var node in GameMapManager.Instance!.Lanes)
            if (node.CheckIsMacth(role.ID, role.Sex) && !IsTaken(node) && (!onlyWithAni || FindAni(node) is not null) && (!onlyFirst || node.CheckIsFirstRole(role.ID))) free.Add(node);
    }

    private bool IsTaken(PathNode node)
    {
        var room = node.RoleMaxCount;
        foreach (var role in roles)
            if (role.CurrNode == node || role.Goal == node) room--;
        return room <= 0;
    }
}
