namespace Framework.UI;

/// <summary>Where along a palette a picture's colours were taken: a note for artists, which the game never reads.</summary>
public class PaletteColorizerHelper : Behaviour
{
    public List<Index> indexes = [];

    public class Index
    {
        public float percent;
    }
}
