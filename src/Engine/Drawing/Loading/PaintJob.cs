using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The painting of one picture in one size, with its mip levels if it has any. A background thread runs it (<see cref="PaintWorkers"/>).
/// </summary>
internal sealed unsafe class PaintJob(LazyPicture picture, int width, int height, int mipCount) : IDisposable
{
    private int _count = Pixels.Count(width, height, mipCount); // pixels of all mip levels; 0 once the job is disposed

    // Not an array: the pixels of a whole place would swell the garbage collector's heap, which gives memory back only slowly.
    //
    // The constructor runs on the main thread and must not clear this memory. The first write to new memory is slow, so it is left to the
    // worker (Run).
    private void* _levels = NativeMemory.Alloc((nuint)Pixels.Count(width, height, mipCount), (nuint)sizeof(ByteColor));

    public LazyPicture Picture => picture;

    /// <summary>The width of the largest mip level.</summary>
    public int Width => width;

    /// <summary>The height of the largest mip level.</summary>
    public int Height => height;

    public int MipCount => mipCount;

    /// <summary>The pixels of all mip levels, largest first. Empty once the job is disposed.</summary>
    public Span<ByteColor> Levels => new(_levels, _count);

    /// <summary>Where the picture is solid. Null before the job has run, and after a failure.</summary>
    public Silhouette? Silhouette { get; private set; }

    /// <summary>What the painting failed with, if it did.</summary>
    public Exception? Failure { get; private set; }

    public void Run()
    {
        try
        {
            Levels.Clear();
            picture.Paint(Levels, width, height);
            Silhouette = picture.GetOrMakeSilhouette(Levels, width, height);
            Pixels.FillMips(Levels, width, height, MipCount);
        }
        catch (Exception failure)
        {
            Failure = failure;
        }
    }

    public void Dispose()
    {
        NativeMemory.Free(_levels);
        _levels = null;
        _count = 0;
    }
}
