namespace Game;

/// <summary>A pet in a picture: a template says which one, and what it does.</summary>
public sealed class PetModel : Component
{
    public string PetID { get; set; } = "";
    public int Level { get; set; } = 1;
    public bool LooksLeft { get; set; }
    public string Ani { get; set; } = PetCellView.IdleAni;

    protected override void Created() => PetCellView.Show(PetID, Level, Object, LooksLeft ? -1 : 1).ShowAniByName(Ani);
}
