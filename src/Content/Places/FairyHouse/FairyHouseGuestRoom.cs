using Content.Fairies;
using Content.Household;
using static Content.Pictures.FairyHouse;

namespace Content;

/// <summary>The right half of the fairy's house: a dandelion that lifts people up, a spider that knits, a bath and beds.</summary>
/// <remarks>
/// Positions are pixels to the right and down, from the upper left corner of the place. On furniture, they count from where that stands or
/// hangs, and parts that are added later are drawn in front.
/// </remarks>
internal static class FairyHouseGuestRoom
{
    private const float FOOT_Y = 604; // of the furniture

    public static void AddGuestRoom(this Stage room)
    {
        room.AddFairyChest(2440, FOOT_Y, left: 1880, right: 3000);
        Holder cup = room.AddDandelionLift(2900, 580, topX: 2922, topY: 300, buttonX: 3064, buttonY: 446).Cup;
        cup.AddFairy(dress: 1); // 1 is the second of the colours that a fairy's dress can have

        room.AddGlowWorm(GlowWormPinkOff, GlowWormPinkOn, 3744, 26);
        room.Thing("Web", 4095, 62).Mirrored().Layers(Web).Pressed().Swings(degrees: 4).Sounds(Sounds.Play.Guitar);

        Surface wool = room.Thing("Wool shelf", 3566, 254).Layers(Shelf).Shelf(left: -128, right: 128, y: -6).MadeOf(Grounds.Wood);
        room.AddKnittingSpider(3232, 196, wool, (3330, 150), (3452, 112), (3580, 150)); // her wool runs through rings at these points
        wool.Toy(WoolCoral, Stuff.Cloth, -70).Tapped.Spins();
        wool.Toy(WoolYellow, Stuff.Cloth, 92).Tapped.Spins();

        room.AddTeacupBath(3420, FOOT_Y + 10).Seat.Person(FairyHousePeople.Sorrel);
        room.AddPodBed(3862, FOOT_Y + 10).Person(FairyHousePeople.Briony);
        room.Thing("Bed shelf", 3900, 270).Layers(Shelf).AddMatchboxBed(0, -6);

        room.Stand("Macaroon", 2690, 640, shadow: 60).Layers(MacaroonSeatMint).Answers(Sounds.Tap.Cushion).Chair(0, -80);
        room.Stand("Reel of thread", 3176, 634, shadow: 56).Layers(ReelSeatCoral).Answers(Sounds.Tap.Wood).Chair(0, -74);
        room.Toy(ThimbleBack, Stuff.Metal, 3530, 738).Named("Thimble").Carries(ThimbleFront, bottom: -50, capacity: 2)
            .Inside.Toy(Sponges.Sponge);
        room.AddMillipede(3040, 739);
        room.Take(KnittingSpiders.NewSock(SockCoral), 3296, 732);
        room.Take(KnittingSpiders.NewSock(SockLilac), 3328, 740);
    }
}
