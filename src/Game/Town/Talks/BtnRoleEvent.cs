namespace Game;

/// <summary>The head of whoever would like a word with the player. A tap gives them the time.</summary>
public sealed class BtnRoleEvent : SingletonComponent<BtnRoleEvent>
{
    private const float PopTime = 0.25f;

    public RolePortrait RoleIcon = null!;

    /// <summary>What they have to say; 0 while nobody waits.</summary>
    private int eventID;

    /// <param name="talk">What they have to say; null lets them go.</param>
    public void InitData(RoleEventsRow? talk)
    {
        if (talk is null)
        {
            Leave();
            return;
        }
        if (talk.ID == eventID) return;
        eventID = talk.ID;
        RoleIcon.InitData(talk.RoleID, RoleFace.Happy);
        Object.SetActive(true);
        Object.PopFrom(0.2f, PopTime);
    }

    public void OnClickRoleEvent()
    {
        if (eventID == 0) return;
        var talk = eventID;
        Leave();
        UIManager.OpenUIWindow<RoleTalkWindow>()?.InitData(talk);
    }

    protected override void Created()
    {
        base.Created();
        Object.SetActive(false);
    }

    private void Leave()
    {
        if (eventID == 0) return;
        eventID = 0;
        Object.PopAway(PopTime);
    }
}
