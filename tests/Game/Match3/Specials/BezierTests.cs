/*
 * Checks the points of two curve helpers against values worked out by hand, with zero steps as the
 * edge case.
 */
namespace Game.Tests;

public class BezierTests
{
    [Fact]
    public void A_curve_with_one_control_point_leaves_out_its_start()
    {
        Assert.Equal([new(1, 1.5f), new(2, 2), new(3, 1.5f), new(4, 0)], Bezier.GetBeizerList(4, new(0, 0), new(2, 4), new(4, 0)));
        Assert.Empty(Bezier.GetBeizerList(0, new(0, 0), new(2, 4), new(4, 0)));
    }

    [Fact]
    public void A_curve_with_two_control_points_has_both_its_ends()
    {
        // Two steps give three points; the ends come before the control points in the arguments.
        Assert.Equal([new(0, 0), new(1.5f, 0.75f), new(3, 0)], Bezier.CreatThreeBezierCurve(2, new(0, 0), new(3, 0), new(1, 1), new(2, 1)));
        Assert.Equal([new Vector2(3, 0)], Bezier.CreatThreeBezierCurve(0, new(0, 0), new(3, 0), new(1, 1), new(2, 1)));
    }
}
