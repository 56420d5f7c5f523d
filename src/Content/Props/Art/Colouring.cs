namespace Content.Art;

/// <summary>Lets white things take the colour of a brush, a crayon or a wand that touches them.</summary>
public static class Colouring
{
    private const float COLOURING_SECONDS = 0.3f;

    /// <summary>Lets pictures of a thing take the colour of each tool that is held over a box.</summary>
    /// <param name="reach">The box, in units from the thing's pivot.</param>
    /// <param name="toolTag">The tag of the tools: see <see cref="Toy.NoticedBy"/>.</param>
    /// <param name="whitePictures">The pictures, which are drawn in white.</param>
    /// <returns>The moment at which a tool comes over the box.</returns>
    public static Moment TakesColor(this Piece thing, Rect reach, SocketTag? toolTag, params Piece[] whitePictures)
    {
        Holder toolZone = thing.AddHoverZone("Within reach", reach, toolTag);
        Moment toolComes = toolZone.HeldOver;

        // Each tool carries its colour in a DataHolderColor. That of the zone reads the tool's colour and passes it on, but doesn't keep
        // it.
        DataHolderColor toolColor = toolZone.Add<DataHolderColor>();
        toolZone.Socket.SendEnterExitTarget.WireCall(tool => toolColor.TransferValue(tool, index: 0, saveValue: false, saveToIndex: 0));

        // The zone tells that a tool comes before it tells which one. The colour is known only at the next tick.
        Moment colorIsKnown = toolComes.NextTick();
        foreach (Piece picture in whitePictures)
        {
            ActionSpriteTint dye = picture.AddTint(COLOURING_SECONDS);
            toolColor.WireTransferred(color => dye.SetExecuteColor(color));
            colorIsKnown.Does(dye.Execute);
        }
        return toolComes;
    }
}
