namespace Engine;

/// <summary>One picture to be painted in one size, with its mips, by a worker.</summary>
internal sealed class PaintJob(LazyPicture picture, int width, int height)
{
    public LazyPicture Picture => picture;

    public int Width => width;

    public int Height => height;

    public int MipCount { get; } = Pixels.MipCount(width, height);

    public ByteColor[] Levels { get; private set; } = [];

    public Exception? Failure { get; private set; }

    public void Run()
    {
        try
        {
            Levels = new ByteColor[Pixels.Count(width, height, MipCount)];
            picture.Paint(Levels, width, height);
            Pixels.FillMips(Levels, width, height, MipCount);
        }
        catch (Exception failure)
        {
            Failure = failure;
        }
    }
}
