namespace Game;

/// <summary>A life that a team mate sent, with the button that takes it.</summary>
public sealed class LifeTeamListCell : Component
{
    private const float LeaveTime = 0.2f;

    public Text TxtName = null!;
    public SceneObject Heart = null!;

    /// <summary>The second takes the place of the first while the player has no room for a life.</summary>
    public SceneObject BtnAdd = null!, BtnAddNull = null!;

    private Vector2? size;

    public TeamLifeObj Life { get; private set; } = null!;

    public void InitData(TeamLifeObj life, bool canTake)
    {
        Life = life;
        TxtName.Value = life.UserName;
        BtnAdd.SetActive(canTake);
        BtnAddNull.SetActive(!canTake);
        Tween.Kill(this);
        SetHeight(1);
    }

    /// <summary>Closes up, so that the rows below move on.</summary>
    public Tween Leave() => this.CountTo(1, 0, LeaveTime, SetHeight);

    private void SetHeight(float part)
    {
        var whole = size ??= Object.Rect!.Size;
        Object.Rect!.SetSize(whole with { Y = whole.Y * part });
        Object.LocalScale = new Vector2(1, part);
    }
}
