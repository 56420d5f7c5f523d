namespace Framework.Extensions;

/// <summary>
/// One layer of a garment on one part of the body, such as the cloth of a sleeve. It has a picture for each of the two poses of that part.
/// </summary>
[Saved]
public class OutfitSpriteLayer
{
    public SpriteRenderer? renderer; // is copied onto the body
    public Sprite? spriteZeroAdult; // for a wearer who stands, or an arm that hangs down
    public Sprite? spriteOneAdult; // for a wearer who sits, or an arm that is bent; Init fills it in if there is none
    public bool tintable = true; // false: the layer keeps its own colours when the garment is dyed
    public int channel = -1; // an index of the garment's tintChannels; -1 for a layer that isn't dyed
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

    /// <summary>Copies the pictures of another layer. Dye and place aren't copied.</summary>
    public OutfitSpriteLayer(OutfitSpriteLayer other)
        : this(other.renderer, other.spriteZeroAdult, other.spriteOneAdult, zeroChild: null, oneChild: null, other.special) { }

    /// <summary>Lets a layer without a second picture keep the first one in both poses. Its garment calls this when created.</summary>
    public void Init()
    {
        if (spriteOneAdult == null) spriteOneAdult = spriteZeroAdult;
    }
}
