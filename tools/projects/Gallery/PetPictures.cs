/*
 * Describes two grids of pet cells on an otherwise bare canvas and two films on the pets page at
 * home. The grids go through Show, which adds a row for each kind in PetsListRow and hands each
 * new cell to the caller. The films open with Garden and reach the page with Enter. The moments of
 * a picture share one robot, so each goes on from where the last one stopped.
 */
using System.Numerics;

namespace Gallery;

/// <summary>All pets at all their levels, and one of each kind in all that it can do.</summary>
internal static class PetPictures
{
    private const int Across = 210, Down = 270;

    private static readonly string[] Ways = [PetCellView.IdleAni, PetCellView.RunAni, PetCellView.AttackAni, "hit", "joy", "spin", "sleep"];

    public static IEnumerable<Picture> All() =>
    [
        new("pets-levels", static data => Pictures.Alone("UI/LoadingSmall", data), new Moment("", static robot =>
        {
            Show(robot, 8, static (view, level) => { });
            robot.Run(0.4f);
        })) { Size = (1700, 1500) },
        new("pets-ways", static data => Pictures.Alone("UI/LoadingSmall", data), [new("-1", static robot =>
        {
            Show(robot, Ways.Length, static (view, way) => view.ShowAniByName(Ways[way]));
            robot.Run(0.1f);
        }), .. Enumerable.Range(2, 5).Select(static number => Moment.After(0.1f, $"-{number}"))]) { Size = (1700, 1500) },
        new("pets-hatching", Garden, [new("-before", Enter), new("-1", static robot =>
        {
            robot.Tap("btnEgg");
            robot.Run(0.3f);
        }), .. Enumerable.Range(2, 6).Select(static number => Moment.After(0.14f, $"-{number}"))]),
        new("pets-merging", Garden, [new("-1", static robot =>
        {
            Enter(robot);
            robot.Press(PlaceOf(robot, 1));
            // Ten of twelve steps leave the finger down at 10/12, about 83 percent, of the way
            // from basket 1 to basket 3. The next moment lets go at basket 3 itself.
            for (var step = 1; step <= 10; step++) robot.Move(Vector2.Lerp(PlaceOf(robot, 1), PlaceOf(robot, 3), step / 12f));
            robot.Run(0.2f);
        }), new("-2", static robot =>
        {
            robot.Release(PlaceOf(robot, 3));
            robot.Run(0.12f);
        }), .. Enumerable.Range(3, 4).Select(static number => Moment.After(0.15f, $"-{number}"))]),
    ];

    private static Stage Garden(string data) => RewardPictures.Home(data, static () =>
    {
        // Runs before the home scene opens, so the scene starts with this level and these pets.
        Shortcut.ToLevel(60);
        PetsStates.Fill();
    });

    private static void Enter(Robot robot)
    {
        RaidPictures.Begin(robot);
        HomeScene.Instance!.ChangePage(HomeSceneBottom.PetsPage, init: false);
        robot.Run(1);
    }

    private static Vector2 PlaceOf(Robot robot, int basket) => robot.PlaceOf(HomeScenePetsTab.Instance!.CellOf(new(false, basket)).Object);

    private static void Show(Robot robot, int columns, Action<PetCellView, int> prepare)
    {
        robot.Run(0.1f);
        var sign = robot.Find("LoadingSmall")!;
        var parent = sign.Parent!;
        sign.SetActive(false);
        foreach (var (row, kind) in PetsListRow.Rows.Index())
            for (var column = 0; column < columns; column++)
            {
                // If there are as many columns as the kind has levels, column 0 shows level 1 and
                // so on. Otherwise the whole row has one level, from 3 to 7 by its row.
                var view = PetCellView.Show(kind.ID, columns == kind.LevelMax ? column + 1 : 3 + row % 5, parent);
                // Columns are centred on zero: of 8, the first is at -3.5 * 210 = -735 and the
                // last at 735. Row 0 is at 1.6 * 270 = 432.
                view.Object.Rect!.AnchoredPosition = new Vector2((column - (columns - 1) / 2f) * Across, (1.6f - row) * Down);
                prepare(view, column);
            }
    }
}
