namespace Content;

/// <summary>Hats and headscarves of the pirates. The names are those of their pictures.</summary>
public static class PirateHats
{
    public static readonly Accessory Captain = Accessory.Hat("hat-captain", Stuff.Cloth);
    public static readonly Accessory Red = Accessory.Hat("hat-red", Stuff.Cloth);
    public static readonly Accessory RedBandana = Accessory.Hat("bandana-red", Stuff.Cloth);
    public static readonly Accessory TealBandana = Accessory.Hat("bandana-teal", Stuff.Cloth);
}
