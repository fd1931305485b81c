namespace Game;

/// <summary>The head of whoever would like a word with the player. A tap gives them the time.</summary>
public sealed class BtnRoleEvent : SingletonComponent<BtnRoleEvent>
{
    public RolePortrait RoleIcon = null!;

    /// <summary>What they have to say; 0 while nobody waits.</summary>
    private int eventID;

    /// <param name="talk">What they have to say; null lets them go.</param>
    public void InitData(RoleEventsRow? talk)
    {
        Object.ShowSoftly(talk is not null);
        eventID = talk?.ID ?? 0;
        if (talk is not null) RoleIcon.InitData(talk.RoleID, RoleFace.Happy);
    }

    public void OnClickRoleEvent()
    {
        if (eventID == 0) return;
        var talk = eventID;
        InitData(null);
        UIManager.OpenUIWindow<RoleTalkWindow>()?.InitData(talk);
    }

    protected override void Created()
    {
        base.Created();
        Object.SetActive(false);
    }
}
