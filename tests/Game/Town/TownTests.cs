/*
 * Tests the map of the town and the people walking on it, without the rest of the home scene. The
 * constructor builds the map in an empty scene, and the tests then let time run or ask the map for
 * nodes, lanes and paths. Finished building steps decide which nodes are lanes, so a test that
 * changes AreaComStr calls RefreshLanes afterwards. MapRoleManager gives the people, whose places,
 * animations and goals are looked at second by second.
 */
namespace Game.Tests;

public class TownTests : GameTest
{
    /// <summary>Lanes are so wide that people can pass each other.</summary>
    private const float HalfALane = 0.5f;

    private readonly GameMapManager map;

    public TownTests()
    {
        // Set before the map is made, and high enough for everybody in the table to live in the
        // town.
        Progress.SelectLevel.Value = RoleListRow.Rows.Max(static row => row.UnlockLv);
        Scenes.OpenEmpty("Town");
        var canvas = new SceneObject("canvas").Add<Canvas>();
        map = Templates.Create("Scenes/Home/Town", canvas.Object)!.Get<GameMapManager>()!;
    }

    [Fact]
    public void NobodyCrossesTheRiverBeforeThereIsABridge()
    {
        const int Bridge = 4;
        var path = new List<PathNode>();
        var otherSide = map.PathNodes.Find("7-5")!.Get<PathNode>()!;
        // Before the bridge the far bank isn't merely out of reach, it doesn't count among the
        // lanes.
        Assert.DoesNotContain(otherSide, map.Lanes);

        AreaBuildings.AreaComStr.Value += $",{Bridge}";
        map.RefreshLanes();
        Assert.True(map.FindPaths(map.NodeAt(0, 0)!, otherSide, path));
    }

    [Fact]
    public void EveryWaypointOfTheRestoredTownCanBeReachedFromWhereVisitorsArrive()
    {
        AreaBuildings.AreaComStr.Value = string.Join(',', AreaBuildingRow.Rows.Select(static step => step.Index));
        map.RefreshLanes();
        var reached = new List<PathNode> { map.NodeAt(0, 0)! };
        // Spreads from the entrance until nothing new turns up. The list grows while it is read,
        // which an index allows and foreach would not; Except keeps out what is already there, so
        // the loop ends.
        for (var i = 0; i < reached.Count; i++)
        {
            var next = new List<PathNode>();
            reached[i].CollectNeighbours(map, next);
            reached.AddRange(next.Except(reached));
        }
        // Both sides are sorted by name, because the order of reaching them doesn't matter.
        Assert.Equal(map.PathNodes.Children.Select(node => node.Name).Order(), reached.Select(node => node.Object.Name).Order());
        // Where the truck starts and leaves, and where visitors stand after a start of the game.
        foreach (var (x, y) in ((int, int)[])[(2, 1), (0, 1), (2, 0), (3, 0)]) Assert.Contains(map.NodeAt(x, y), reached);
    }

    [Fact]
    public void TownspeopleStrollAlongTheLanesAndStandInNobodysPlace()
    {
        // Gives the map a moment to bring its people in before they are counted.
        Robot.Run(0.1f);
        var people = MapRoleManager.Instance!.Roles;
        Assert.Equal(RoleListRow.Rows.Count, people.Count);
        var before = people.Select(static person => person.Object.LocalPosition).ToList();
        // For each person, the seconds in a row spent on exactly the same spot.
        var still = new int[people.Count];
        var together = new Dictionary<(RoleBaseView, RoleBaseView), int>();
        for (var second = 0; second < 1200; second++)
        {
            Robot.Run(1);
            for (var i = 0; i < people.Count; i++)
            {
                var place = people[i].Object.LocalPosition;
                // Who comes with a wish has been outside.
                Assert.True(place.X < map.NodeAt(0, 0)!.Object.LocalPosition.X || DistanceToLanes(place) < HalfALane, $"{place} is off the lanes");
                // Places are in units of a hundred map pixels, hence the factor. The tolerance of
                // one allows for movement since the order was last set.
                Assert.Equal(MapDepth.OrderOf(place.Y * 100, 2600), people[i].View.Get<SortingGroup>()!.Order, 1.0);
                still[i] = place == before[i] ? still[i] + 1 : 0;
                before[i] = place;
                // Somebody who shows the walk but doesn't move is stuck after 15 seconds; resting
                // is allowed for up to two minutes.
                Assert.True(still[i] < (people[i].View.Current == "walk" ? 15 : 120), $"{people[i].Object} is stuck");
            }
            foreach (var (one, other) in from one in people from other in people where one != other select (one, other))
            {
                var apart = Vector2.Distance(one.Object.LocalPosition, other.Object.LocalPosition);
                // Two people at rest must keep half a unit between them. If one of them walks,
                // they may come closer.
                Assert.False(one.View.Current != "walk" && other.View.Current != "walk" && apart < 0.5f);
                // Counts seconds in a row at less than 0.4 apart and starts again at zero when
                // they part. Passing each other may take three, the fourth is a failure.
                together[(one, other)] = apart < 0.4f ? together.GetValueOrDefault((one, other)) + 1 : 0;
                Assert.True(together[(one, other)] < 4, $"{one.Object} and {other.Object} walk as one");
            }
        }
    }

    [Fact]
    public void EverybodyIsGladOfWhatIsBuiltAndThenGoesOn()
    {
        Robot.Run(7);
        var people = MapRoleManager.Instance!.Roles;
        MapRoleManager.Instance.ShowBuildRoleFace();
        Robot.Run(1);
        Assert.All(people, static person => Assert.Equal("happly", person.View.Current));
        // The joy shows after one second and must have ended by the fifth.
        Robot.Run(4);
        Assert.All(people, static person => Assert.NotEqual("happly", person.View.Current));
    }

    [Fact]
    public void PeopleDoWhatTheHourAndThePlaceInviteThemTo()
    {
        // Four hours are four times.
        foreach (var ani in (string[])["exercise", "eatingA", "dance", "gaze"])
        {
            var now = Outside.Current.Now;
            // Goes forward to the next hour whose remainder by 4 is the index of the animation. At
            // 10 o'clock the remainder is 2: gaze, with index 3, needs one hour and leads to 11,
            // while exercise, with index 0, needs two and leads to 12.
            Outside.Current.TravelTo(now.AddHours((Array.IndexOf(["exercise", "eatingA", "dance", "gaze"], ani) - now.LocalDateTime.Hour % 4 + 4) % 4));
            var seen = new HashSet<string?>();
            for (var second = 0; second < 90; second++)
            {
                Robot.Run(1);
                foreach (var person in MapRoleManager.Instance!.Roles)
                {
                    seen.Add(person.View.Current);
                    // A person without a goal passes. Only 1003 and 1006 may head for a place that
                    // isn't open to everybody.
                    Assert.True(person.Goal?.IsForAll != false || person.Role.ID is 1003 or 1006, $"{person.Object} wants to a place that is kept for others");
                }
            }
            Assert.Contains(ani, seen);
        }
    }

    [Fact]
    public void PlacesAreKeptForSomeAndLeftToThoseWhoComeFirst()
    {
        Robot.Run(0.1f);
        var (olive, basil) = (RoleListRow.Get("1005"), RoleListRow.Get("1004"));
        // Takes away the stopping places that the map brings along, so that only the three below
        // can be chosen.
        foreach (var node in map.Lanes) (node.IsStay, node.Anis) = (false, "");
        var (womens, mens, olives) = (Stay("0-1"), Stay("1-1"), Stay("1-5"));
        (womens.OnlySex, mens.OnlySex, olives.FirstRoles) = (RoleSex.Woman, RoleSex.Man, "1005 1002");
        Assert.Equal([olives, womens], Choices(olive));
        // FirstRoles is a preference: Basil isn't sent to that place while another suits him. Once
        // the men's place rejects him he may go there, until OnlyRoles shuts him out entirely.
        Assert.Equal([mens], Choices(basil));
        mens.RejectRoles = "1004";
        Assert.Equal([olives], Choices(basil));

        olives.OnlyRoles = "1005";
        Assert.Empty(Choices(basil));
        Assert.Same(olives, MapRoleManager.GetRandomOnlyNodesByRole(1005));
        Assert.Null(MapRoleManager.GetRandomOnlyNodesByRole(1004));

        PathNode Stay(string name)
        {
            var node = map.PathNodes.Find(name)!.Get<PathNode>()!;
            node.IsStay = true;
            return node;
        }

        // The choice is random, so it is drawn 60 times to bring out each possible place. Draws
        // without a result are dropped, which makes an empty sequence mean that nothing suits.
        static IEnumerable<PathNode> Choices(RoleListRow role) =>
            Enumerable.Range(0, 60).Select(_ => MapRoleManager.Instance!.FindRandomMoveByRole(role)).OfType<PathNode>().Distinct().OrderByDescending(static node => node.Key);
    }

    /// <summary>
    /// A single unit of width decides between the last two cases: 100 by 100 has room for two, 101
    /// by 100 for three.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(100, 100, 2)]
    [InlineData(101, 100, 3)]
    public void AsManyStandAtAWaypointAsItsGroundHasRoomFor(float width, float height, int room)
    {
        var square = map.NodeAt(1, 5)!;
        Robot.Run(0.1f);
        // The square becomes the one place to stop at, so people gather there until it is full.
        foreach (var node in map.Lanes) (node.IsStay, node.Anis) = (node == square, "");
        square.RectSize = new Vector2(width, height);
        Robot.Run(120);
        var there = MapRoleManager.Instance!.Roles.Where(role => role.CurrNode == square).Select(role => role.Object.LocalPosition - square.Object.LocalPosition).ToList();
        // Counting different spots as well as people makes sure that no two stand on the same one.
        Assert.Equal(room, there.Distinct().Count());
        Assert.Equal(room, there.Count);
        // Half of the widest ground, 101, is 0.505 in units of the map, which is why X gets
        // slightly more than Y.
        Assert.All(there, static spot => Assert.True(Math.Abs(spot.X) <= 0.51f && Math.Abs(spot.Y) <= 0.5f));
    }

    /// <summary>
    /// No way is expected from a node to itself, nor over the river without its bridge. With isSkew
    /// diagonals are allowed: from 0-0 to 2-1 the way goes straight from 1-0 to 2-1. Around the
    /// fountain, 4-5 is left out with and without diagonals.
    /// </summary>
    [Theory]
    [InlineData("0-0", "0-0", false)]
    [InlineData("0-0", "7-5", false)]
    [InlineData("0-0", "2-0", false, "0-0", "1-0", "2-0")]
    [InlineData("4-4", "4-6", false, "4-4", "5-4", "5-5", "5-6", "4-6")]
    [InlineData("4-3", "4-7", true, "4-3", "4-4", "3-5", "4-6", "4-7")]
    [InlineData("0-0", "2-1", true, "0-0", "1-0", "2-1")]
    public void TheWayIsTheShortestAndLeadsAroundTheFountain(string start, string end, bool isSkew, params string[] way)
    {
        var path = new List<PathNode>();
        // An empty list of names stands for a search that must fail and leave the path empty.
        Assert.Equal(way.Length > 0, map.FindPaths(Node(start), Node(end), path, isSkew));
        Assert.Equal(way, path.Select(static node => node.Object.Name));

        PathNode Node(string name) => map.PathNodes.Find(name)!.Get<PathNode>()!;
    }

    /// <summary>
    /// Over the height of 2600 the order runs from 1 at the top to 867 at the bottom, about one
    /// step for three units.
    /// </summary>
    [Theory]
    [InlineData(1300, 1)]
    [InlineData(0, 434)]
    [InlineData(-1300, 867)]
    public void WhatStandsLowerIsDrawnInFront(float y, int order) => Assert.Equal(order, MapDepth.OrderOf(y, 2600));

    /// <summary>
    /// Measures to the stretches between neighbouring nodes, not just to the nodes, so somebody
    /// halfway between two of them is still on the lane.
    /// </summary>
    private float DistanceToLanes(Vector2 place)
    {
        var least = float.MaxValue;
        var next = new List<PathNode>();
        foreach (var child in map.PathNodes.Children)
        {
            next.Clear();
            child.Get<PathNode>()!.CollectNeighbours(map, next);
            foreach (var other in next) least = MathF.Min(least, Distance(place, child.LocalPosition, other.Object.LocalPosition));
        }
        return least;
    }

    private static float Distance(Vector2 place, Vector2 from, Vector2 to)
    {
        var way = to - from;
        // Projects the place onto the stretch and holds the result between its ends. From (0, 0)
        // to (2, 0), the place (3, 1) gives 6 / 4 = 1.5, held at 1, so the distance to (2, 0)
        // counts: about 1.41. The two ends must differ, or the division has no meaning.
        return Vector2.Distance(place, from + way * Math.Clamp(Vector2.Dot(place - from, way) / way.LengthSquared(), 0, 1));
    }
}
