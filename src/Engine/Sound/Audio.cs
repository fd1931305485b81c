namespace Engine;

public static class Audio
{
    public static void Step(float seconds, float realSeconds) { }
}
