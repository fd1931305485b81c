/*
 * Shows the badge of one quality and its chance for members and for others, side by side.
 */
using System.Globalization;

namespace Game;

/// <summary>The chances of a quality.</summary>
public sealed class PetQualityChanelCell : Component
{
    public Image ImgIcon = null!, ImgBg = null!, ImgBgVIP = null!;
    public Text TxtChanel = null!, TxtChanelVIP = null!;

    public void InitData(PetQuality quality)
    {
        ImgIcon.Sprite = PetTexts.BadgeOf(quality);
        ImgBg.Sprite = ImgBgVIP.Sprite = Sprites.Find($"pet_quality_bar_{quality}".ToLowerInvariant());
        TxtChanel.Value = ChanceOf(isVip: false);
        TxtChanelVIP.Value = ChanceOf(isVip: true);

        // The quality's number is the index into the chances, so both must keep the same order.
        // The invariant culture writes 2.5 with a point everywhere.
        string ChanceOf(bool isVip) => string.Create(CultureInfo.InvariantCulture, $"{PetDraw.ChancesOf(isVip)[(int)quality]}%");
    }
}
