using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The painting of one picture in one size, with its mip levels if it has any. A background thread runs it (<see cref="PaintWorkers"/>).
/// </summary>
internal sealed unsafe class PaintJob(LazyPicture picture, int width, int height, int mipCount) : IDisposable
{
    // Not an array: the pixels of a whole place would swell the garbage collector's heap, which gives memory back only slowly.
    //
    // The memory is allocated on the main thread, but first touched by the worker. So the worker pays for new memory pages, which are
    // slow at first, and the graphics driver, which runs on the main thread, gets pages that finished jobs have freed.
    private void* _levels = NativeMemory.Alloc((nuint)Pixels.Count(width, height, mipCount), (nuint)sizeof(ByteColor));
    private int _count = Pixels.Count(width, height, mipCount);

    public LazyPicture Picture => picture;

    /// <summary>The width of the largest mip level.</summary>
    public int Width => width;

    /// <summary>The height of the largest mip level.</summary>
    public int Height => height;

    public int MipCount => mipCount;

    /// <summary>The pixels of all mip levels, largest first. Valid until the job is disposed.</summary>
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
