using static Content.Pictures.Bedroom;

namespace Content;

/// <summary>All that there is to wear: in the wardrobe, in the chest of drawers, and on the rail beside the screen.</summary>
internal static class BedroomWardrobe
{
    public static void AddWardrobe(this Stage room, float x, float y)
    {
        room.Stand("Wardrobe", x, y, shadow: 180).Layers(WardrobeOpen);
    }

    public static void AddChestOfDrawers(this Stage room, float x, float y)
    {
        Piece chest = room.Stand("Chest of drawers", x, y, shadow: 130).Layers(Chest);
        Surface top = chest.Shelf(-130, 130, -202);
        top.AddMusicBox(-62);
        top.Toy(HairDryer, Stuff.Plastic, 60).Mirrored().Says(Sounds.Switch.Button)
            .LooksAt(SocketTagValues.CHARACTER_WIG, Sounds.House.HairDryer, Puff.Steam, 50, -40);
    }

    public static void AddDressingUpCorner(this Stage room, float x, float y)
    {
        room.Stand("Screen", x, y).Shadow(130, 9).Layers(Pictures.Bedroom.Screen).Answers(Sounds.Tap.Rustle);
        room.Stand("Rail", x + 290, y + 6, shadow: 150).Layers(Pictures.Bedroom.Rail);
    }
}
