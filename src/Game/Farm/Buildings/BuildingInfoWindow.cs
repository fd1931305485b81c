/*
 * Fills the window once from the building's saved progress when InitData is called.
 */
namespace Game;

/// <summary>Tells how far a building is from its next level, and what levels are good for.</summary>
public sealed class BuildingInfoWindow : UIWindowBase
{
    private const int Minute = 60;
    private const int Hour = 60 * Minute;

    public Text TxtTitle = null!, TxtBar = null!;
    public Slider Bar = null!;
    public Image ImgBuilding = null!;
    public BuildingStars Stars = null!;
    public BuildingInfoListCell ListCell = null!;

    public void InitData(string bid)
    {
        var building = FarmBuildings.GetBuildingData(bid);
        TxtTitle.SetKey(bid);
        ImgBuilding.Sprite = FarmBuildings.PictureOf(bid);
        Stars.Show(building);
        ListCell.Fill(Enumerable.Range(1, building.LevelMax).ToList(), (cell, level) => cell.InitData(level, level <= building.Level));
        // Whole minutes only: 3599 seconds count as 3540. At the top level TotalTime goes on
        // growing while LevelUpTime stays that of the last step, hence the cap at 1.
        Bar.Value = Math.Min(1, building.TotalTime / Minute * Minute / (float)building.LevelUpTime);
        // Both are whole hours rounded down, so 5400 of 7200 seconds read "1/2".
        TxtBar.Value = $"{building.TotalTime / Hour}/{building.LevelUpTime / Hour}{Texts.Get("txt_time_h")}";
    }
}
