/*
 * Writes lesson files for level 1 from code and checks what the game makes of them. Teach puts the
 * steps and further keys into one JSON file and then lays the board, after which a Pupil listens
 * for the lesson and does what the current step asks. The values come as numbers and as strings on
 * purpose, since both must be read.
 */
using System.Text.Json;

namespace Game.Tests;

/// <summary>Lessons that somebody wrote by hand, in all the ways that their files allow.</summary>
public sealed class LessonFileTests : BoardTest
{
    private static readonly LevelText Level = new("1BCH\nBAC1\nABAC") { Goals = new() { ["D"] = 9 } };

    private static GameTutorialManage Lesson => GameTutorialManage.Instance;
    private static GameTutorialView View => Lesson.Get<GameTutorialView>()!;

    [Fact]
    public void EachStepShowsWhatItsFileSays()
    {
        // Marks are written from the top row down. Swap1 is the A in the middle row and Swap2 the
        // B below it, so the swipe turns the bottom row into A A A C and costs the one move that
        // is checked at the end.
        string[][] swipe = [["Disable", "Disable"], ["Disable", "Swap1"], ["Disable", "Swap2"]], tap = [["Swap1"]];
        Teach([Step("ShowBoxTips", "1", "Crates!", null), Step("ShowGrassTips", 0, "txt_lesson_frog", tap), Step("TutorialComplete", 0, "", []), Step("ShowWaterTips", 1, "txt_lesson_frog", swipe)]);
        var pupil = new Pupil(Robot);
        Assert.True(pupil.Listen());
        // The file marks no cells for this step, yet both crates are lit: the one in the middle
        // row is (1, 3), the one at the top left (2, 0).
        Assert.Equal([new(1, 3), new Point(2, 0)], Lesson.Step!.Marked);
        Assert.Equal((true, "Crates!"), (View.TutorialTextParent.ActiveSelf, View.TutorialText.Value));

        pupil.Follow();
        Assert.Equal(TutorialType.ShowGrassTips, Lesson.Step?.TutorialType);
        Assert.False(View.TutorialTextParent.ActiveSelf);

        pupil.Follow();
        Assert.Equal(Texts.Get("txt_lesson_frog"), View.TutorialText.Value);
        // This third gesture ends a lesson of four steps, because TutorialComplete asks for none.
        pupil.Follow();
        Assert.False(pupil.Listen());
        Assert.Equal(Level.Moves - 1, GameUI.Instance.Move);
    }

    [Fact]
    public void OnlyTheFirstToolThatIsGivenAwayIsFreeAndAsOftenAsItSays()
    {
        Teach([Step("ShowTarget", 1, "", null)], ("FreeCountBooster3", 1), ("FreeCountBooster2", 2), ("OpenBoosterType", "Booster3"));
        new Pupil(Robot).Listen();
        Assert.Equal(BoosterType.Booster3, Lesson.GetOpenBoosterType());
        // The values begin with None, so the 2 belongs to Booster2. It wins although the file
        // names Booster3 first, and Booster3 gets nothing.
        Assert.Equal([0, 0, 2, 0, 0], Enum.GetValues<BoosterType>().Select(Lesson.GetBoosterFreeCount));
        GameTutorialManage.Skip();
        Lesson.DelFreeBoosterCount(BoosterType.Booster2);
        Assert.Equal((BoosterType.None, 1), (Lesson.GetOpenBoosterType(), Lesson.GetBoosterFreeCount(BoosterType.Booster2)));
    }

    private static object Step(string type, object showPanel, string text, string[][]? marks) =>
        new { TutorialType = type, ShowPanel = showPanel, PanelText = text, PanelShowRow = "2", TutorialItems = marks };

    private void Teach(object[] steps, params (string Key, object Value)[] more)
    {
        var file = more.ToDictionary();
        file["iTutorialCount"] = $"{steps.Length}";
        file["TutorialList"] = steps.Index().ToDictionary(static step => $"Step{step.Index + 1}", static step => step.Item);
        // The file has to be there before the board is laid, because the lesson starts with the
        // level.
        WriteLevelFile("g_1", JsonSerializer.Serialize(file));
        Lay(Level);
    }
}
