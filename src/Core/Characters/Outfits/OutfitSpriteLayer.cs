namespace Framework.Extensions;

/// <summary>One picture of a garment on one part of the body, in that part's two poses.</summary>
[Saved]
public class OutfitSpriteLayer
{
    public SpriteRenderer? renderer; // what is copied onto the body
    public Sprite? spriteZeroAdult; // standing, or with an empty hand
    public Sprite? spriteOneAdult; // sitting, or with a full one
    public bool tintable = true;
    public int channel = -1;
    public int special; // not 0: a layer of the torso that changes on sitting down
    public Vector2 offset; // this and the angles count on a part's first layer only
    public float standingRotation;
    public float sittingRotation;

    public OutfitSpriteLayer() { }

    /// <summary>Children wear the pictures of the grown-ups: theirs are not kept.</summary>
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

    public void Init()
    {
        if (spriteOneAdult == null) spriteOneAdult = spriteZeroAdult;
    }
}
