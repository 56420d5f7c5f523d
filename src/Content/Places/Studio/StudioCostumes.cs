using Content.Music;
using Content.Toys;
using static Content.Clothes;

namespace Content;

/// <summary>The costumes and the instruments for those who play on the filmed stage of the art room.</summary>
internal static class StudioCostumes
{
    public static void AddCostumes(this Stage room)
    {
        Piece rail = room.AddFurniture("Costume rail", 4600, 606, shadowRadius: 150).Layers(Pictures.Bedroom.Rail)
            .WobblesWhenPressed(Sounds.Tap.Metal);
        rail.AddHook(-90, -228).AddClothing(PirateShirt.In(0xf8564f));
        rail.AddHook(0, -228).AddClothing(Dress.In(0xffd53f));
        rail.AddHook(90, -228).AddClothing(PirateTrousers.In(0x35a9a4));

        AddCostumeChest(room, 4640, 734);
        room.AddToy(ToyInstruments.Maracas, 3880, 732, height: 72);
        room.AddToy(ToyInstruments.Cornet, 3936, 744);
        room.AddToy(Icons.ClapperBoard, Stuff.Wood, 4262, 736, height: 76).SoundsWhenTapped(Sounds.Body.Applause);
    }

    private static void AddCostumeChest(Stage room, float x, float y)
    {
        Holder chest = room.AddToy(Bags.Chest, x, y).Named("Costume chest").Inside;
        chest.AddClothing(PartyHat, -24);
        chest.AddToy(Playthings.MagicWand, 28);
        room.AddClothing(CatEars, x - 104, y + 4);
        room.AddClothing(Eyepatch, x + 96, y + 8);
    }
}
