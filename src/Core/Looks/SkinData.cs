namespace Framework.Core;

/// <summary>A skin: one look that a certain piece of furniture can have, such as blue cloth for the sofa.</summary>
public class SkinData
{
    public SkinTag skinTag = null!; // names the skin in saves
    public Sprite? previewIcon; // a small picture of the furniture, for the chooser and for the box in which the skin arrives
    public Sprite?[] sprites = []; // one for each renderer of the furniture, in the order of Skin.spriteRenderers
    public string gameBundleID = ""; // the app of the family that gives or sells the skin, if it isn't this one
    public string originalRoomName = ""; // the room with the furniture, to which the skin is delivered
}
