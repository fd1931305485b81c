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
        var next = step * (PetBonus.StepsAt(level) + 1);
        // Nobody comes further than to the stages, which begin behind the last level.
        var isLast = next > Progress.MaxLevel + 1;
        Bar.Value = isLast ? 1 : level % step / (float)step;
        if (isLast) TxtBar.SetKey("txt_pet_bonus_full");
        else TxtBar.Set($"{level}/{next}");
        TxtAttack.Value = string.Create(CultureInfo.InvariantCulture, $"+{MathF.Round(PetBonus.AttackAt(level) * 100, 2)}%");
        TxtHP.Set($"+{PetBonus.HPAt(level):N0}");
    }
}
