namespace Framework.Core;

/// <summary>One look in the catalogue of skins.</summary>
public class SkinData
{
    public SkinTag skinTag = null!;
    public Sprite? previewIcon; // in the chooser and in the box
    public Sprite?[] sprites = []; // one for each renderer of its wearer, in their order
    public string gameBundleID = ""; // the app that gives it, or in which it was bought
    public string originalRoomName = ""; // where it is delivered
}
