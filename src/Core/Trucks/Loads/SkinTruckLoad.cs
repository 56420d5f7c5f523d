namespace Framework.Core;

/// <summary>The box with another app's gift.</summary>
public class SkinTruckLoad : StreetTruckLoad
{
    public Sprite?[] icons = []; // shown as it is unpacked
    public Room room = null!; // where the skins go
}
