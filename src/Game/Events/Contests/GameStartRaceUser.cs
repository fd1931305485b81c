/*
 * Fills one row with a racer's head, name, cups out of the goal and medal; GameStartRace calls
 * InitData for each user, highest Rank first.
 */
namespace Game;

/// <summary>Somebody's place in a race, in short.</summary>
public sealed class GameStartRaceUser : Component
{
    private const int Medals = 3;

    public UserHead HeadIcon = null!;
    public UserName TxtName = null!;
    public Text TxtCount = null!;
    public Image ImgRank = null!;

    /// <summary>Lies behind the one who plays here.</summary>
    public SceneObject BgMine = null!;

    public void InitData(RaceUser user, int goal)
    {
        HeadIcon.InitData(user.DisplayHead, user.IsMine ? "" : user.UserID);
        TxtName.Show(user.Name, user.FarmPassEndTime);
        TxtCount.Value = $"{user.CupNum}/{goal}";
        BgMine.SetActive(user.IsMine);
        // Set both ways, so a refilled row loses its old medal: rank 2 shows Icon_rank_bg_2, rank
        // 4 hides the image.
        ImgRank.Object.SetActive(user.Rank <= Medals);
        if (user.Rank <= Medals) ImgRank.Sprite = Sprites.Find($"Icon_rank_bg_{user.Rank}");
    }
}
