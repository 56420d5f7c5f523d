using Content.Music;
using Content.Toys;
using static Content.Clothes;

namespace Content;

/// <summary>The costumes and the instruments for those who play on the filmed stage of the art room.</summary>
/// <remarks>
/// Positions are pixels to the right and down, from the upper left corner of the place. A group of toys lies around the x and y that its
/// method gets.
/// </remarks>
internal static class StudioCostumes
{
    public static void AddCostumes(this Stage room)
    {
        Piece rail = room.Stand("Costume rail", 4600, 606, shadow: 150).Layers(Pictures.Bedroom.Rail).Answers(Sounds.Tap.Metal);
        rail.Hook(-90, -228).Clothing(PirateShirt.In(0xf8564f));
        rail.Hook(0, -228).Clothing(Dress.In(0xffd53f));
        rail.Hook(90, -228).Clothing(PirateTrousers.In(0x35a9a4));

        AddCostumeChest(room, 4640, 734);
        room.Toy(ToyInstruments.Maracas, 3880, 732, height: 72);
        room.Toy(ToyInstruments.Cornet, 3936, 744);
        room.Toy(Icons.ClapperBoard, Stuff.Wood, 4262, 736, height: 76).Says(Sounds.Body.Clap);
    }

    private static void AddCostumeChest(Stage room, float x, float y)
    {
        Holder chest = room.Toy(Bags.Chest, x, y).Named("Costume chest").Inside;
        chest.Clothing(PartyHat, -24);
        chest.Toy(Playthings.MagicWand, 28);
        room.Clothing(CatEars, x - 104, y + 4);
        room.Clothing(Eyepatch, x + 96, y + 8);
    }
}
