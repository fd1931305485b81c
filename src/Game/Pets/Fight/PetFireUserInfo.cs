namespace Game;

/// <summary>One side of a fight: who it is, how strong the team is, and who of it still stands.</summary>
public sealed class PetFireUserInfo : Component
{
    private readonly List<IconPet> pets = [];

    public UserHead HeadIcon = null!;
    public UserName TxtName = null!;
    public Text TxtPower = null!;
    public IconPet PetCell = null!;

    public void InitData(UserInfo info, IReadOnlyList<PetObj> team)
    {
        HeadIcon.InitData(info);
        HeadIcon.SetIsCanTap(false);
        TxtName.Show(info.Name, info.FarmPassEndTime);
        TxtPower.Set(PetBonus.PowerOf(team));
        pets.Clear();
        PetCell.Fill(team, (cell, pet) =>
        {
            cell.InitData(pet);
            pets.Add(cell);
        });
    }

    /// <param name="index">Its place in the team.</param>
    public void ShowDown(int index) => pets[index].SetIsDown(true);
}
