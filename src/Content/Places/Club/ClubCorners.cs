using Content.Animals;
using Content.Cooking;
using Content.Music;
using Content.Plants;
using Content.Toys;
using static Content.Pictures.Club;

namespace Content;

/// <summary>The seats, the tables and the instruments beside the stage and the dance floor.</summary>
internal static class ClubCorners
{
    private const float WINDOW_X = 130;
    private const float SILL_Y = 330;

    public static void AddClubWindowView(this Backdrop scenery) => scenery.AddWindowView(Window, WINDOW_X, SILL_Y);

    public static void AddClubCorners(this Stage room)
    {
        room.AddGroup("Window", WINDOW_X, SILL_Y).WithWindowFrame(WindowFrame).AddShelf(left: -100, right: 100, y: -2);
        room.AddRecordCrate(146, 618);
        room.AddClubSofa(430, 606);
        room.AddBeanBag(2730, 614, BeanbagYellowBack, BeanbagYellowFront);
        room.AddBeanBag(2918, 614, BeanbagBerryBack, BeanbagBerryFront)
            .AddPerson(ClubPeople.Benny).Holds(ToyInstruments.Tambourine, Side.Right);

        Surface shelf = room.AddGroup("Instruments' shelf", 3210, 226).Layers(Pictures.LivingRoom.ShelfShort)
            .WobblesWhenPressed(Sounds.Tap.Wood).AddShelf(left: -80, right: 80, y: -2);
        shelf.AddToy(ToyInstruments.Violin, -56, height: 62);
        shelf.AddToy(ToyInstruments.Saxophone, 0, height: 56);
        shelf.AddToy(ToyInstruments.Banjo, 54, height: 62);

        room.AddTable(3290, 748).AddToy(ToyInstruments.Xylophone);
        room.AddPerson(ClubPeople.Tamika, 3180, 740).Holds(Toy.FromPicture(Mallet, Stuff.Wood).BeatsDrums());
        Surface buffet = room.AddTable(2770, 748);
        buffet.AddToy(Foods.Cupcake, -40);
        buffet.AddToy(Foods.Popcorn, 2);
        buffet.AddToy(Foods.Doughnut, 42);
        room.AddClubToys();
    }

    private static void AddClubToys(this Stage room)
    {
        // Instruments beside the sofa, to join in with.
        room.AddToy(ToyInstruments.Drum, 330, 728, height: 84);
        room.AddToy(ToyInstruments.Maracas, 394, 742);

        // A magician's things in front of the stage.
        room.AddMagicHat(1226, 714, Sounds.Toy.PartyHorn);
        room.AddToy(Flowers.Bouquet, 1322, 730);
        room.AddToy(Playthings.PartyPopper, 1134, 738);

        room.AddPerson(ClubPeople.Quincy, 4160, 742).Holds(ToyInstruments.Trumpet);
        room.AddToy(ToyInstruments.LongDrum, 4360, 716);
        room.AddToy(ToyInstruments.Accordion, 4304, 738, height: 72);
    }

    /// <summary>Adds a crate with three records for the disc jockey.</summary>
    private static void AddRecordCrate(this Stage room, float x, float y)
    {
        Piece crate = room.AddFurniture("Record crate", x, y, shadowRadius: 80).Layers(RecordCrateBack);
        Holder inside = crate.AddContainer(0, -10, width: 150);
        inside.AddToy(RecordSleeve1, Stuff.Paper, -42).Record().SoundsWhenTapped(Sounds.ToyMusic.Piano);
        inside.AddToy(RecordSleeve2, Stuff.Paper, 0).Record().SoundsWhenTapped(Sounds.ToyMusic.Flute);
        inside.AddToy(RecordSleeve3, Stuff.Paper, 42).Record().SoundsWhenTapped(Sounds.ToyMusic.Guitar);
        crate.Put(RecordCrateFront).WobblesWhenPressed(Sounds.Tap.Wood);
    }

    private static void AddClubSofa(this Stage room, float x, float y)
    {
        const float SEAT_Y = -82;

        Piece sofa = room.AddFurniture("Sofa", x, y, shadowRadius: 180).Layers(SofaBack).WobblesWhenPressed(Sounds.Tap.Cushion);
        sofa.AddShelf(left: -140, right: 140, y: SEAT_Y);
        sofa.AddSeat(-80, SEAT_Y).AddPet(Species.Cat);
        sofa.AddSeat(66, SEAT_Y).AddPerson(ClubPeople.Carlos).Holds(ToyInstruments.Guitar);
        sofa.Layers(SofaFront);
    }

    private static Holder AddBeanBag(this Stage room, float x, float y, Picture back, Picture front)
    {
        Piece bag = room.AddFurniture("Bean bag", x, y, shadowRadius: 84).Layers(back);
        Holder seat = bag.AddSeat(0, -64).HidesBelow(54);
        bag.Put(front).WobblesWhenPressed(Sounds.Tap.Cushion);
        bag.AddShelf(left: -46, right: 46, y: -90); // for toys, which come to lie in the lap of whoever sits there
        return seat;
    }

    private static Surface AddTable(this Stage room, float x, float y) =>
        room.AddFurniture("Round table", x, y, shadowRadius: 50).Layers(Pictures.Club.Table).WobblesWhenPressed(Sounds.Tap.Wood)
            .AddShelf(left: -60, right: 60, y: -78);
}
