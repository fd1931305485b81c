namespace Engine;

/// <summary>Shows the states of a thing by name. What is over gives way to the default animation, unless it says what is next or holds.</summary>
public sealed class Animator : AnimationPlayer
{
    /// <summary>Plays an animation from its start. False when there is none of that name.</summary>
    public bool Play(string name) => base.Play(name);

    /// <summary>Plays the animation that answers to a trigger. False when none does.</summary>
    public bool Trigger(string name) => FindTrigger(name) is { } animation && Play(animation.Name);

    // A hidden animator begins anew when it is shown again; one that is only switched off stays as it is.
    protected internal override void Hidden()
    {
        if (!Object.IsActive) Stop();
    }

    private protected override void PassEnded(bool isOver)
    {
        if (isOver && Playing is { Holds: false } over && (over.Next ?? Default) is { } next) Play(next);
    }
}
