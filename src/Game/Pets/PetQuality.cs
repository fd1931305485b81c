namespace Game;

/// <summary>How rare a pet is, the rarest first.</summary>
public enum PetQuality
{
    S, A, B, C
}
