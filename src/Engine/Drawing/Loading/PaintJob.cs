using System.Runtime.InteropServices;

namespace Engine;

/// <summary>One picture to be painted in one size, with its mips if it has any, by a worker.</summary>
internal sealed unsafe class PaintJob(LazyPicture picture, int width, int height, int mipCount) : IDisposable
{
    // Not an array: a place's pixels would swell the collector's heap, which gives memory back only slowly.
    // Taken at once but first touched by the worker: so the slow, fresh pages go to the workers, and the driver, which
    // makes its textures on the game's thread, gets those that a finished job has just given back.
    private void* _levels = NativeMemory.Alloc((nuint)Pixels.Count(width, height, mipCount), (nuint)sizeof(ByteColor));
    private int _count = Pixels.Count(width, height, mipCount);

    public LazyPicture Picture => picture;

    public int Width => width;

    public int Height => height;

    public int MipCount => mipCount;

    public Span<ByteColor> Levels => new(_levels, _count);

    public Silhouette? Silhouette { get; private set; }

    public Exception? Failure { get; private set; }

    public void Run()
    {
        try
        {
            Levels.Clear();
            picture.Paint(Levels, width, height);
            Silhouette = picture.MakeSilhouette(Levels, width, height);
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
