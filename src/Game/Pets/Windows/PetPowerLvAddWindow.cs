using System.Globalization;

namespace Game;

/// <summary>What the player's level gives to all pets.</summary>
public sealed class PetPowerLvAddWindow : UIWindowBase
{
    public Slider Bar = null!;
    public Text TxtBar = null!, TxtAttack = null!, TxtHP = null!;

    public override void OnOpen()
    {
        var (level, step) = (Progress.SelectLevel.Value, PetBonus.Base);
        Bar.Value = level % step / (float)step;
        TxtBar.Set($"{level}/{step * (PetBonus.StepsAt(level) + 1)}");
        TxtAttack.Value = string.Create(CultureInfo.InvariantCulture, $"+{MathF.Round(PetBonus.AttackAt(level) * 100, 2)}%");
        TxtHP.Set($"+{PetBonus.HPAt(level)}");
    }
}
