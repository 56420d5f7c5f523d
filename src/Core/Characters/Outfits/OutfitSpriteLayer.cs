namespace Framework.Extensions;

/// <summary>
/// One layer of a garment on one part of the body, such as the cloth of a sleeve. It has a picture for each of the two poses of that part.
/// </summary>
[Saved]
public class OutfitSpriteLayer
{
    public SpriteRenderer? renderer; // is copied onto the body
    public Sprite? spriteZeroAdult; // for a wearer who stands, or an arm that hangs down
    public Sprite? spriteOneAdult; // for a wearer who sits, or an arm that is bent; by default the first picture
    public bool tintable = true; // false: the layer keeps its own colours when the garment is dyed
    public int channel = -1; // an index of the garment's tintChannels
    public int special; // for the torso: 1 if the picture changes when the wearer sits down, 0 if it stays

    // Where the copy is on the part of the body. This is used only in the first layer of each part.
    public Vector2 offset; // units
    public float standingRotation; // degrees
    public float sittingRotation; // degrees

    public OutfitSpriteLayer() { }

    /// <param name="zeroChild">Not used: children wear the same pictures as adults.</param>
    /// <param name="oneChild">Not used.</param>
    public OutfitSpriteLayer(
        SpriteRenderer? renderer, Sprite? zeroAdult, Sprite? oneAdult, Sprite? zeroChild, Sprite? oneChild, int special)
    {
        this.renderer = renderer;
        spriteZeroAdult = zeroAdult;
        spriteOneAdult = oneAdult;
        this.special = special;
        Init();
    }

    public OutfitSpriteLayer(OutfitSpriteLayer other)
        : this(other.renderer, other.spriteZeroAdult, other.spriteOneAdult, null, null, other.special) { }

    /// <summary>Has to be called before the layer is used.</summary>
    public void Init()
    {
        if (spriteOneAdult == null) spriteOneAdult = spriteZeroAdult;
    }
}
