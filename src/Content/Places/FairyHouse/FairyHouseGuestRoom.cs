using Content.Fairies;
using Content.Household;
using static Content.Pictures.FairyHouse;

namespace Content;

/// <summary>The right half of the fairy's house: a dandelion that lifts people up, a spider that knits, a bath and beds.</summary>
/// <remarks>Positions are pixels from the upper left corner of the house.</remarks>
internal static class FairyHouseGuestRoom
{
    private const float FOOT_Y = 604; // where furniture stands at the wall

    public static void AddGuestRoom(this Stage room)
    {
        room.AddFairyChest(2440, FOOT_Y, left: 1880, right: 3000); // the fairy in it flies between left and right
        Holder cup = room.AddDandelionLift(2900, 580, topX: 2922, topY: 300, buttonX: 3064, buttonY: 446).Cup;
        cup.AddFairy(dress: 1);

        room.AddGlowWorm(GlowWormPinkOff, GlowWormPinkOn, 3744, 26);
        room.AddGroup("Web", 4095, 62).Mirrored().Layers(Web).Pressed().Swings(degrees: 4).Sounds(Sounds.ToyMusic.Guitar);

        room.AddSpiderWithWool();
        room.AddBathAndBeds();
        room.AddGuestSeats();

        room.AddToy(ThimbleBack, Stuff.Metal, 3530, 738).Named("Thimble").Carries(ThimbleFront, bottom: -50, capacity: 2)
            .Inside.AddToy(Sponges.Sponge);
        room.AddMillipede(3040, 739);
        room.AddToy(KnittingSpiders.NewSock(SockCoral), 3296, 732);
        room.AddToy(KnittingSpiders.NewSock(SockLilac), 3328, 740);
    }

    /// <summary>Adds the spider, and a shelf with wool. Her thread runs through three rings on the wall.</summary>
    private static void AddSpiderWithWool(this Stage room)
    {
        Surface wool = room.AddGroup("Wool shelf", 3566, 254).Layers(Shelf).AddShelf(left: -128, right: 128, y: -6).MadeOf(Grounds.Wood);
        (float X, float Y)[] rings = [(3330, 150), (3452, 112), (3580, 150)];
        room.AddKnittingSpider(3232, 196, wool, rings);
        wool.AddToy(WoolCoral, Stuff.Cloth, -70).Tapped.Spins();
        wool.AddToy(WoolYellow, Stuff.Cloth, 92).Tapped.Spins();
    }

    private static void AddBathAndBeds(this Stage room)
    {
        room.AddTeacupBath(3420, FOOT_Y + 10).Seat.AddPerson(FairyHousePeople.Sorrel);
        room.AddPodBed(3862, FOOT_Y + 10).AddPerson(FairyHousePeople.Briony);
        room.AddGroup("Bed shelf", 3900, 270).Layers(Shelf).AddMatchboxBed(0, -6);
    }

    private static void AddGuestSeats(this Stage room)
    {
        Piece macaroon = room.AddFurniture("Macaroon", 2690, 640, shadowRadius: 60).Layers(MacaroonSeatMint);
        macaroon.WobblesWhenPressed(Sounds.Tap.Cushion).AddChair(0, -80);
        Piece reel = room.AddFurniture("Reel of thread", 3176, 634, shadowRadius: 56).Layers(ReelSeatCoral);
        reel.WobblesWhenPressed(Sounds.Tap.Wood).AddChair(0, -74);
    }
}
