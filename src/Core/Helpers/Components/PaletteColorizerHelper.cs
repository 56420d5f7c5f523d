namespace Framework.UI;

/// <summary>
/// Notes for the artists from which places of a palette the colours of a picture were taken. The game never reads this.
/// </summary>
public class PaletteColorizerHelper : Behaviour
{
    public List<Index> indexes = [];

    public class Index
    {
        public float percent; // from the start of the palette
    }
}
