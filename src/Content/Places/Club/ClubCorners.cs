using Content.Animals;
using Content.Cooking;
using Content.Music;
using Content.Plants;
using Content.Toys;
using static Content.Pictures.Club;

namespace Content;

/// <summary>The seats, the tables and the instruments beside the stage and the dance floor.</summary>
/// <remarks>
/// Positions are pixels to the right and down, from the upper left corner of the place. On furniture, they count from where that stands or
/// hangs, and parts that are added later are drawn in front.
/// </remarks>
internal static class ClubCorners
{
    private const float WINDOW_X = 130;
    private const float SILL_Y = 330;

    public static void AddClubWindowView(this Backdrop scenery) => scenery.WindowView(Window, WINDOW_X, SILL_Y);

    public static void AddClubCorners(this Stage room)
    {
        room.Thing("Window", WINDOW_X, SILL_Y).Pane(WindowFrame).Shelf(left: -100, right: 100, y: -2);
        room.AddRecordCrate(146, 618);
        room.AddClubSofa(430, 606);
        room.AddBeanBag(2730, 614, BeanbagYellowBack, BeanbagYellowFront);
        room.AddBeanBag(2918, 614, BeanbagBerryBack, BeanbagBerryFront)
            .Person(ClubPeople.Benny).Holds(ToyInstruments.Tambourine, Side.Right);

        Surface shelf = room.Thing("Instruments' shelf", 3210, 226).Layers(Pictures.LivingRoom.ShelfShort)
            .Answers(Sounds.Tap.Wood).Shelf(left: -80, right: 80, y: -2);
        shelf.Toy(ToyInstruments.Violin, -56, height: 62);
        shelf.Toy(ToyInstruments.Saxophone, 0, height: 56);
        shelf.Toy(ToyInstruments.Banjo, 54, height: 62);

        room.AddTable(3290, 748).Toy(ToyInstruments.Xylophone);
        room.Person(ClubPeople.Tamika, 3180, 740).Holds(Toy.Loose(Mallet, Stuff.Wood).Drums());
        Surface buffet = room.AddTable(2770, 748);
        buffet.Toy(Foods.Cupcake, -40);
        buffet.Toy(Foods.Popcorn, 2);
        buffet.Toy(Foods.Doughnut, 42);
        room.AddClubToys();
    }

    private static void AddClubToys(this Stage room)
    {
        // Instruments beside the sofa, to join in with.
        room.Toy(ToyInstruments.Drum, 330, 728, height: 84);
        room.Toy(ToyInstruments.Maracas, 394, 742);

        // A magician's things in front of the stage.
        room.MagicHat(1226, 714, Sounds.Toy.PartyHorn);
        room.Toy(Flowers.Bouquet, 1322, 730);
        room.Toy(Playthings.PartyPopper, 1134, 738);

        room.Person(ClubPeople.Quincy, 4160, 742).Holds(ToyInstruments.Trumpet);
        room.Toy(ToyInstruments.LongDrum, 4360, 716);
        room.Toy(ToyInstruments.Accordion, 4304, 738, height: 72);
    }

    private static void AddRecordCrate(this Stage room, float x, float y)
    {
        Piece crate = room.Stand("Record crate", x, y, shadow: 80).Layers(RecordCrateBack);
        Holder inside = crate.Container(0, -10, width: 150);
        inside.Toy(RecordSleeve1, Stuff.Paper, -42).Record().Says(Sounds.Play.Piano);
        inside.Toy(RecordSleeve2, Stuff.Paper, 0).Record().Says(Sounds.Play.Flute);
        inside.Toy(RecordSleeve3, Stuff.Paper, 42).Record().Says(Sounds.Play.Guitar);
        crate.Put(RecordCrateFront).Answers(Sounds.Tap.Wood);
    }

    private static void AddClubSofa(this Stage room, float x, float y)
    {
        const float SEAT_Y = -82;

        Piece sofa = room.Stand("Sofa", x, y, shadow: 180).Layers(SofaBack).Answers(Sounds.Tap.Cushion);
        sofa.Shelf(left: -140, right: 140, y: SEAT_Y);
        sofa.Seat(-80, SEAT_Y).Pet(Species.Cat);
        sofa.Seat(66, SEAT_Y).Person(ClubPeople.Carlos).Holds(ToyInstruments.Guitar);
        sofa.Layers(SofaFront);
    }

    private static Holder AddBeanBag(this Stage room, float x, float y, Picture back, Picture front)
    {
        Piece bag = room.Stand("Bean bag", x, y, shadow: 84).Layers(back);
        Holder seat = bag.Seat(0, -64).EndsBelow(54);
        bag.Put(front).Answers(Sounds.Tap.Cushion);
        bag.Shelf(left: -46, right: 46, y: -90); // for toys, which come to lie in the lap of whoever sits there
        return seat;
    }

    private static Surface AddTable(this Stage room, float x, float y) =>
        room.Stand("Round table", x, y, shadow: 50).Layers(Pictures.Club.Table).Answers(Sounds.Tap.Wood)
            .Shelf(left: -60, right: 60, y: -78);
}
