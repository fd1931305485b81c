namespace Engine;

/// <summary>What an element of a template stands for: the components it brings, and whether it is part of the interface.</summary>
public sealed record ElementKind(bool IsInterface, params Func<Component>[] Components)
{
    /// <summary>Every element that templates can use, besides &lt;template path="..."&gt;, which puts in another template.</summary>
    public static readonly Dictionary<string, ElementKind> All = new()
    {
        ["object"] = new(false),
        ["panel"] = new(true),
        ["sprite"] = new(false, () => new SpriteRenderer()),
        ["particles"] = new(false, () => new Particles()),
        ["line"] = new(false, () => new LineRenderer()),
        ["trail"] = new(false, () => new Trail()),
        ["collider"] = new(false, () => new Collider()),
        ["trigger"] = new(false, () => new TriggerArea()),
        ["camera"] = new(false, () => new Camera()),
        ["canvas"] = new(true, () => new Canvas()),
        ["clip"] = new(true, () => new ClipArea()),
        ["animator"] = new(false, () => new Animator()),
        ["skeleton"] = new(false, () => new Skeleton()),
        ["fade"] = new(true, () => new FadeGroup()),
        ["touch"] = new(true, () => new TouchArea()),
        ["image"] = new(true, () => new Image()),
        ["text"] = new(true, () => new Text()),
        ["button"] = new(true, () => new Image { CatchesPointer = true }, () => new Button()),
        ["toggle"] = new(true, () => new Image { CatchesPointer = true }, () => new Toggle()),
        ["slider"] = new(true, () => new TouchArea(), () => new Slider()),
        ["scroll"] = new(true, () => new TouchArea(), () => new ClipArea(), () => new ScrollView()),
        ["list"] = new(true, () => new TouchArea(), () => new ClipArea(), () => new ScrollView(), () => new LongList()),
        ["input"] = new(true, () => new Image { CatchesPointer = true }, () => new InputField()),
        ["row"] = new(true, () => new Row()),
        ["column"] = new(true, () => new Column()),
        ["grid"] = new(true, () => new Grid()),
    };
}
