/*
 * Checks SceneObjectPool with small templates that the constructor writes to the test's data
 * folder, opens, and only then starts the application with. The tests take objects by template
 * path, spoil or destroy them, give them back at once or after a delay, and take again to see
 * whether the same instance or a new one comes. The pool is static, so the calls within a test
 * build on each other and their order matters. Waiting objects hang under an "ObjectPool" object
 * in the persistent scene, where one test counts them.
 */
using SkiaSharp;

namespace Game.Tests;

public sealed class SceneObjectPoolTests : GameTest
{
    private const string Coin = "Effects/CoinForTest";
    private const string Shiny = "Effects/ShinyForTest";

    public SceneObjectPoolTests()
    {
        Directory.CreateDirectory(Path.Combine(DataFolder, "Effects"));
        File.WriteAllText(Path.Combine(DataFolder, Coin + ".xml"), "<panel class=\"PoolObject\" size=\"10 10\"/>");
        // Order 3, place (0.5, 0) and yellow are what WhateverItsLastUserDidAnObjectComesBackAsNew
        // expects back after changing all three.
        File.WriteAllText(Path.Combine(DataFolder, Shiny + ".xml"), """<object class="PoolObject SortingGroup" order="3"><sprite name="light" at="0.5 0" colour="ffff00"/></object>""");
        File.WriteAllText(Path.Combine(DataFolder, "Effects/Plain.xml"), "<panel size=\"10 10\"/>");
        Templates.Open(DataFolder);
        ApplicationManager.Init();
    }

    [Fact]
    public void ObjectsComeBackInTheOrderInWhichTheyWereGiven()
    {
        var parent = new SceneObject("Parent");
        var first = SceneObjectPool.GetPoolObject(Coin, parent);
        var second = SceneObjectPool.GetPoolObject(Coin, parent);
        // Spoils the name as a user might. Taking the object again has to restore it to the last
        // part of the template's path.
        first.Object.Name += "-3_4";
        // Set on the pooled component, not on its object: when given back, this one stays active
        // and is moved to (9000, 9000), while the other is deactivated.
        second.SetActive = false;

        SceneObjectPool.DestroyPoolObject(second);
        SceneObjectPool.DestroyPoolObject(first);
        // A second return of the same object must not queue it twice. If it did, the third request
        // below would hand out an object that is already in use.
        SceneObjectPool.DestroyPoolObject(second);
        Assert.False(first.Object.IsActive);
        Assert.Equal(new Vector2(9000, 9000), second.Object.Position);
        Assert.True(second.Object.IsActive);

        // First given back, first taken: second was returned before first. The third request finds
        // nothing waiting and gets a new object.
        Assert.Same(second, SceneObjectPool.GetPoolObject(Coin, parent));
        Assert.Same(first, SceneObjectPool.GetPoolObject(Coin, parent));
        Assert.Equal(("CoinForTest", parent, true), (first.Object.Name, first.Object.Parent, first.Object.IsActive));
        Assert.NotSame(second, SceneObjectPool.GetPoolObject(Coin, parent));
    }

    [Fact]
    public void WhateverItsLastUserDidAnObjectComesBackAsNew()
    {
        var shrunk = new SceneObject("Shrunk") { LocalScale = new Vector2(0.2f) };
        var coin = SceneObjectPool.GetPoolObject(Shiny, shrunk);
        var (obj, light) = (coin.Object, coin.Object.Find("light")!);
        obj.LocalScale = new Vector2(3);
        obj.Turn = 70;
        obj.Get<SortingGroup>()!.Order = 8;
        light.Get<SpriteRenderer>()!.Colour = SKColors.Red;
        light.LocalPosition = Vector2.One;
        light.SetActive(false);
        // Still running when the object is given back. If the return didn't end it, it would go on
        // scaling the object for its next user during the second that follows.
        obj.ScaleTo(9, 2);
        Assert.NotNull(coin.FindChange());

        SceneObjectPool.DestroyPoolObject(coin);
        Assert.Same(coin, SceneObjectPool.GetPoolObject(Shiny, shrunk));
        Robot.Run(1);
        Assert.Null(coin.FindChange());
        Assert.Equal((Vector2.One, 0, 3), (obj.LocalScale, obj.Turn, obj.Get<SortingGroup>()!.Order));
        Assert.Equal((SKColors.Yellow, new Vector2(0.5f, 0), true), (light.Get<SpriteRenderer>()!.Colour, light.LocalPosition, light.IsActive));
    }

    [Fact]
    public void ALateReturnSparesTheNextUser()
    {
        var calls = 0;
        var coin = SceneObjectPool.GetPoolObject(Coin);
        // This return is due in half a second, but the object is given back at once and taken
        // again before that. When the time is up, the new user's object must stay active, while
        // the callback still runs.
        SceneObjectPool.DestroyPoolObject(coin, 0.5f, () => calls++);
        SceneObjectPool.DestroyPoolObject(coin);
        Assert.Same(coin, SceneObjectPool.GetPoolObject(Coin));
        Robot.Run(1);
        Assert.True(coin.Object.IsActive);

        SceneObjectPool.DestroyPoolObject(coin, 0.5f, () => calls++);
        // The object is gone before its delayed return is due. The callback must run nevertheless,
        // which makes the second call.
        coin.Object.DestroyNow();
        Robot.Run(1);
        Assert.Equal(2, calls);
    }

    [Fact]
    public void DestroyedObjectsAreReplaced()
    {
        var coin = SceneObjectPool.GetPoolObject(Coin);
        SceneObjectPool.DestroyPoolObject(coin);
        // Destroys the waiting coin itself, so the next request can't be served from the pool and
        // has to make another.
        SceneObjectPool.CleanPoolNew();
        Assert.True(coin.IsDestroyed);
        Assert.True(SceneObjectPool.GetPoolObject(Coin).Exists());
    }

    [Fact]
    public void ObjectsCanBeMadeAheadAndGivenUpByName()
    {
        SceneObjectPool.PutPoolObject(Coin);
        SceneObjectPool.PutPoolObject(Coin);
        SceneObjectPool.PutPoolObject(Shiny);
        // Objects made ahead wait here inactive, and taking one moves it out: three made, one
        // taken, two left.
        var waiting = Scenes.Persistent.Root.Find("ObjectPool")!;
        Assert.Equal((3, false), (waiting.Children.Count, waiting.Children.Any(static obj => obj.IsActive)));
        SceneObjectPool.GetPoolObject(Coin);
        Assert.Equal(2, waiting.Children.Count);
        // Takes the object's name without its folder, unlike the calls that make or take one. The
        // last coin goes and the other template's object stays.
        SceneObjectPool.CleanPoolByNameNew("CoinForTest");
        Assert.Equal("ShinyForTest", Assert.Single(waiting.Children).Name);
    }

    [Fact]
    public void TemplatesThatCannotBePooledAreErrors()
    {
        // Plain.xml exists but its panel has no PoolObject, and the other path has no template.
        // Both throw, yet only one entry of trouble is left between them.
        Assert.Throws<InvalidOperationException>(() => SceneObjectPool.GetPoolObject("Effects/Plain"));
        Assert.Throws<InvalidOperationException>(() => SceneObjectPool.GetPoolObject("Effects/Missing"));
        Assert.Single(TakeTrouble());
    }
}
