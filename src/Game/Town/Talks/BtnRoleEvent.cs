namespace Game;

/// <summary>The head of whoever would like a word with the player. A tap gives them the time.</summary>
public sealed class BtnRoleEvent : SingletonComponent<BtnRoleEvent>
{
    public RolePortrait RoleIcon = null!;

    private int eventID;

    /// <param name="talk">What they have to say; null hides the button.</param>
    public void InitData(RoleEventsRow? talk)
    {
        Object.SetActive(talk is not null);
        if (talk is null) return;
        eventID = talk.ID;
        RoleIcon.InitData(talk.RoleID, RoleFace.Happy);
    }

    public void OnClickRoleEvent()
    {
        Object.SetActive(false);
        UIManager.OpenUIWindow<RoleTalkWindow>()?.InitData(eventID);
    }

    protected override void Created()
    {
        base.Created();
        Object.SetActive(false);
    }
}
