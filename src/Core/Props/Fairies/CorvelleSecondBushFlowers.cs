using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A bush into which a cut flower can be stuck. All buds of the bush then look like that flower, and glow until it is taken out again.
/// </summary>
[Saved]
public class CorvelleSecondBushFlowers : Prop
{
    public SpriteRenderer[] flowers = []; // the buds; each has a picture of its glow as its first child
    public StringWithFlowerType[] flowerTypes = []; // all kinds of flowers that the bush knows

    protected override void Start()
    {
        Socket cutFlowerPlace = GetRequiredComponent<Socket>();
        WhenReceived(cutFlowerPlace, Imitate);
        WhenRemoved(cutFlowerPlace, StopGlowing);
    }

    private void Imitate(SocketHandlerBase cutFlower)
    {
        if (FindType(cutFlower) is not { } type) return;
        foreach (SpriteRenderer bud in flowers)
        {
            SpriteRenderer glow = GlowOf(bud);
            bud.Sprite = type.flowertype;
            glow.Sprite = type.flowerLight;
            glow.IsEnabled = true;
            bud.GetComponent<ActionSpriteTint>()?.Execute(); // fades the glow in
        }
    }

    private void StopGlowing(SocketHandlerBase cutFlower)
    {
        if (FindType(cutFlower) is null) return; // it has changed nothing
        foreach (SpriteRenderer bud in flowers)
        {
            GlowOf(bud).IsEnabled = false;
            bud.GetComponent<ActionSpriteTint>()?.Revert(); // so that the next glow can fade in again
        }
    }

    /// <summary>Finds the kind of a cut flower. The flower carries the name of its kind in a <see cref="DataHolderString"/>.</summary>
    private StringWithFlowerType? FindType(SocketHandlerBase cutFlower)
    {
        string? name = cutFlower.OrNone()?.GetComponent<DataHolderString>()?.GetValue();
        return name is null ? null : Array.Find(flowerTypes, type => type.name == name);
    }

    private static SpriteRenderer GlowOf(SpriteRenderer bud) => bud.Transform.GetChild(0).GetRequiredComponent<SpriteRenderer>();

    /// <summary>A kind of flower, such as a daisy.</summary>
    [Saved]
    public class StringWithFlowerType
    {
        public string name = ""; // the word that cut flowers of this kind carry
        public Sprite? flowertype; // the picture of the open flower
        public Sprite? flowerLight; // the picture of its glow
    }
}
