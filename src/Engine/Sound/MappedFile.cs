using System.Buffers;
using System.IO.MemoryMappedFiles;
using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>A whole file as memory, read from disk where it is touched. It is unmapped when nobody holds the memory any more.</summary>
internal sealed unsafe class MappedFile : MemoryManager<byte>
{
    /// <summary>Unmaps by its own finalizer, so clips need no disposing while something may still play them.</summary>
    private readonly SafeMemoryMappedViewHandle? view;
    private readonly int length;

    public MappedFile(string file)
    {
        length = checked((int)new FileInfo(file).Length);
        // An empty file cannot be mapped.
        if (length == 0)
            return;
        using var map = MemoryMappedFile.CreateFromFile(file, FileMode.Open, null, 0, MemoryMappedFileAccess.Read);
        view = map.CreateViewAccessor(0, length, MemoryMappedFileAccess.Read).SafeMemoryMappedViewHandle;
    }

    private byte* Start => view == null ? null : (byte*)view.DangerousGetHandle();

    public override Span<byte> GetSpan() => new(Start, length);

    public override MemoryHandle Pin(int elementIndex = 0) => new(Start + elementIndex, pinnable: this);

    public override void Unpin()
    {
    }

    protected override void Dispose(bool disposing) => view?.Dispose();
}
