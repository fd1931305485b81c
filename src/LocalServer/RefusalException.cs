namespace LocalServer;

/// <summary>The call was understood, but its wish can't be granted. Nothing has changed.</summary>
internal sealed class RefusalException(Refusal reason) : Exception(reason.ToString())
{
    public Refusal Reason => reason;
}
