using Content.Household;
using Content.Music;
using Content.Toys;
using static Content.Pictures.Cellar;

namespace Content;

/// <summary>Where old things are made into new ones: a crate of rubbish, the recycling machine, and the workbench for toys.</summary>
internal static class CellarWorkshop
{
    public static void AddCellarWorkshop(this Stage room)
    {
        room.AddRecycler(2270, 606);
        room.AddConveyor(2487, 606, sections: 2);
        room.AddRubbishCrate(2500, 700);
        room.AddToyBench(2830, 606);

        Piece shelf = room.AddGroup("Toy shelf", 2500, 300).Layers(ShelfForThree).WobblesWhenPressed(Sounds.Tap.Wood);
        Surface top = shelf.AddShelf(left: -140, right: 140, y: -6); // with room for what is made on the bench
        top.AddToy(ToyInstruments.Drum, -100);
        top.AddToy(CuddlyToys.Pig, -20);
    }
}
