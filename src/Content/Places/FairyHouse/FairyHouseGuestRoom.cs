using Content.Fairies;
using Content.Household;
using static Content.Pictures.FairyHouse;

namespace Content;

/// <summary>The right half of the fairy's house: a dandelion that lifts people up, a spider that knits, a bath and beds.</summary>
internal static class FairyHouseGuestRoom
{
    private const float FOOT_Y = 604; // of the furniture

    public static void AddGuestRoom(this Stage room)
    {
        room.AddFairyChest(2440, FOOT_Y, left: 1880, right: 3000);
        Holder cup = room.AddDandelionLift(2900, 580, topX: 2922, topY: 300, buttonX: 3064, buttonY: 446).Cup;
        cup.AddFairy(dress: 1); // 1 is the second of the colours that a fairy's dress can have

        room.AddGlowWorm(GlowWormPinkOff, GlowWormPinkOn, 3744, 26);
        room.AddGroup("Web", 4095, 62).Mirrored().Layers(Web).Pressed().Swings(degrees: 4).Sounds(Sounds.ToyMusic.Guitar);

        Surface wool = room.AddGroup("Wool shelf", 3566, 254).Layers(Shelf).AddShelf(left: -128, right: 128, y: -6).MadeOf(Grounds.Wood);
        room.AddKnittingSpider(3232, 196, wool, (3330, 150), (3452, 112), (3580, 150)); // her wool runs through rings at these points
        wool.AddToy(WoolCoral, Stuff.Cloth, -70).Tapped.Spins();
        wool.AddToy(WoolYellow, Stuff.Cloth, 92).Tapped.Spins();

        room.AddTeacupBath(3420, FOOT_Y + 10).Seat.AddPerson(FairyHousePeople.Sorrel);
        room.AddPodBed(3862, FOOT_Y + 10).AddPerson(FairyHousePeople.Briony);
        room.AddGroup("Bed shelf", 3900, 270).Layers(Shelf).AddMatchboxBed(0, -6);

        room.AddFurniture("Macaroon", 2690, 640, shadowRadius: 60).Layers(MacaroonSeatMint).WobblesWhenPressed(Sounds.Tap.Cushion)
            .AddChair(0, -80);
        room.AddFurniture("Reel of thread", 3176, 634, shadowRadius: 56).Layers(ReelSeatCoral).WobblesWhenPressed(Sounds.Tap.Wood)
            .AddChair(0, -74);
        room.AddToy(ThimbleBack, Stuff.Metal, 3530, 738).Named("Thimble").Carries(ThimbleFront, bottom: -50, capacity: 2)
            .Inside.AddToy(Sponges.Sponge);
        room.AddMillipede(3040, 739);
        room.AddToy(KnittingSpiders.NewSock(SockCoral), 3296, 732);
        room.AddToy(KnittingSpiders.NewSock(SockLilac), 3328, 740);
    }
}
