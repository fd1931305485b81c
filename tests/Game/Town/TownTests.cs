namespace Game.Tests;

public class TownTests : GameTest
{
    private readonly GameMapManager map;

    public TownTests()
    {
        Scenes.OpenEmpty("Town");
        var canvas = new SceneObject("canvas").Add<Canvas>();
        map = Templates.Create("Scenes/Home/Town", canvas.Object)!.Get<GameMapManager>()!;
    }

    [Fact]
    public void EveryWaypointCanBeReachedFromWhereVisitorsArrive()
    {
        var reached = new List<PathNode> { map.NodeAt(0, 0)! };
        for (var i = 0; i < reached.Count; i++)
        {
            var next = new List<PathNode>();
            reached[i].CollectNeighbours(map, next);
            reached.AddRange(next.Except(reached));
        }
        Assert.Equal(map.PathNodes.Children.Select(node => node.Name).Order(), reached.Select(node => node.Object.Name).Order());
        // Where the truck starts and leaves, and where visitors stand after a start of the game.
        foreach (var (x, y) in ((int, int)[])[(2, 1), (0, 1), (2, 0), (3, 0)]) Assert.Contains(map.NodeAt(x, y), reached);
    }

    [Fact]
    public void TownspeopleStrollAlongTheLanesAndAreSortedByTheirPlace()
    {
        var people = map.Object.FindDeep("roleNodes")!.Children;
        var before = people.Select(person => person.LocalPosition).ToList();
        for (var second = 0; second < 60; second++)
        {
            Robot.Run(1);
            foreach (var person in people)
            {
                Assert.True(DistanceToLanes(person.LocalPosition) < 0.3f, $"{person.LocalPosition} is off the lanes");
                Assert.Equal(MapDepth.OrderOf(person.LocalPosition.Y * 100, 2600), person.Get<SortingGroup>()!.Order, 1.0);
            }
        }
        Assert.All(people.Zip(before), pair => Assert.NotEqual(pair.Second, pair.First.LocalPosition));
    }

    [Theory]
    [InlineData(1300, 1)]
    [InlineData(0, 434)]
    [InlineData(-1300, 867)]
    public void WhatStandsLowerIsDrawnInFront(float y, int order) => Assert.Equal(order, MapDepth.OrderOf(y, 2600));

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
        return Vector2.Distance(place, from + way * Math.Clamp(Vector2.Dot(place - from, way) / way.LengthSquared(), 0, 1));
    }
}
