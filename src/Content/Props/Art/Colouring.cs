namespace Content.Art;

/// <summary>Lets white things take the colour of a brush, a crayon or a wand that touches them.</summary>
public static class Colouring
{
    private const float COLOURING_SECONDS = 0.3f;

    /// <summary>Lets pictures of a thing take the colour of each tool that is held over a box.</summary>
    /// <param name="reach">The box, in units from the thing's pivot.</param>
    /// <param name="toolTag">The tag of the tools: see <see cref="Toy.HoversOver"/>.</param>
    /// <param name="white">The pictures, which are drawn in white.</param>
    /// <returns>The moment at which a tool comes over the box.</returns>
    public static Moment TakesColor(this Piece thing, Rect reach, SocketTag? toolTag, params Piece[] white)
    {
        Holder feeler = thing.Feeler("Within reach", reach, toolTag);
        DataHolderColor taken = feeler.Add<DataHolderColor>();
        feeler.Socket.SendEnterExitTarget.WireCall(tool => taken.TransferValue(tool, 0, saveValue: false, saveToIndex: 0));
        Moment touched = feeler.Entered;
        Moment colourKnown = touched.NextTick();
        foreach (Piece picture in white)
        {
            ActionSpriteTint dye = picture.Dye(COLOURING_SECONDS);
            taken.WireTransferred(colour => dye.SetExecuteColor(colour));
            colourKnown.Does(dye.Execute);
        }
        return touched;
    }
}
