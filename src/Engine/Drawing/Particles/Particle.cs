namespace Engine;

/// <summary>One of the many small pictures of an emitter.</summary>
internal struct Particle
{
    public Vector2 Position;
    public Vector2 Velocity;
    public float Age;
    public float Life;
    public float Scale;
    public float Turn;
    public float Spin;
    public float Tumble;

    /// <summary>0 to 1: lets each one wobble and tumble in its own time.</summary>
    public float Phase;
    public byte Sprite;
    public byte Colour;
}

/// <summary>Where new particles appear.</summary>
public enum ParticleShape { Point, Circle, Ring, Box, Edge }

/// <summary>Particles that appear all at once, some seconds after the start.</summary>
public readonly record struct ParticleBurst(float At, int Least, int Most);
