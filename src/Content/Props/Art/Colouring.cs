namespace Content.Art;

/// <summary>White things that take the colour of whatever touches them: a brush, a crayon, a wand.</summary>
public static class Colouring
{
    private const float COLOURS_IN = 0.3f; // seconds

    /// <summary>Adds a box, in units from its pivot, in which these white pictures take a tool's colour, and gives its touch.</summary>
    public static Moment TakesColor(this Piece thing, Rect reach, SocketTag? by, params Piece[] white)
    {
        Holder feeler = thing.Feeler("Within reach", reach, by);
        DataHolderColor taken = feeler.Add<DataHolderColor>();
        feeler.Socket.SendEnterExitTarget.WireCall(tool => taken.TransferValue(tool, 0, saveValue: false, saveToIndex: 0));
        Moment touched = feeler.Entered;
        Moment coloured = touched.After(0);
        foreach (Piece picture in white)
        {
            ActionSpriteTint dye = picture.Dye(COLOURS_IN);
            taken.WireTransferred(colour => dye.SetExecuteColor(colour));
            coloured.Does(dye.Execute);
        }
        return touched;
    }
}
