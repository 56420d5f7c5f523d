using Content.Animals;
using Content.Cooking;
using Content.Household;
using Content.Music;
using Content.Toys;
using static Content.Pictures.Garden;

namespace Content;

/// <summary>The tent in the garden, and the picnic beside it.</summary>
internal static class GardenCamp
{
    /// <summary>Adds the tent at this position, and the picnic to its left.</summary>
    public static void AddCamp(this Stage room, float x, float y)
    {
        AddTent(room, x, y);
        AddPicnic(room, x - 234, y + 126);
    }

    /// <summary>Adds a tent, which is open at first. A tap on its flaps opens and shuts it.</summary>
    private static void AddTent(Stage room, float x, float y)
    {
        Piece tent = room.AddFurniture("Tent", x, y, shadowRadius: 190);
        Piece shut = tent.Put(TentClosed);
        Piece flaps = tent.Put(TentOpen);
        Switch open = tent.AddSwitch(isOn: true).FlippedByTapsOn(shut, flaps).Opens(shut, flaps, new DoorSounds(Sounds.Handling.Zip));
        tent.LitAtNight(TentLights);
        Piece inside = tent.AddGroup("Under the canvas");
        inside.AddSeat(0, -44, width: 200).DropsOldestWhenFull().AddToy(CuddlyToys.TeddyBear);
        open.Shows(inside);
    }

    /// <summary>Adds a blanket with its middle at this position, a basket and a guitar on it, and a rabbit beside it.</summary>
    private static void AddPicnic(Stage room, float x, float y)
    {
        room.AddPicnicBlanket(Pictures.Campsite.PicnicBlanket, x, y);
        room.AddToy(ToyInstruments.AcousticGuitar, x + 96, y - 16);
        Holder picnic = room.AddToy(Baskets.Shopping, x - 36, y - 8).Named("Picnic basket").Inside;
        picnic.AddToy(Foods.BaguetteBread, -22);
        picnic.AddToy(Foods.Banana, 24, height: 60);
        room.AddPet(Species.Rabbit, x - 236, y + 4);
    }
}
