using Content.Household;
using static Content.Pictures.Farm;

namespace Content.Animals;

/// <summary>A puddle of mud, in which pets get dirty, and a tub, in which they get clean again.</summary>
public static class PetWashing
{
    private static readonly Puff _mud =
        new("Mud", new(Dirt1, Dirt2, Dirt3) { Count = 9, Size = 0.2f, Speed = 3, Gravity = 1, Seconds = 0.7f, SpreadDegrees = 50 });

    public static void AddMudPuddle(this Stage room, float x, float y)
    {
        const float FAR_RIM = 24; // pixels from the middle of the puddle: things that stand further down are drawn in front of it

        Piece puddle = room.AddGroup("Mud puddle", x, y).DrawnAsIfAtY(y - FAR_RIM);
        Piece mud = puddle.Put(MudPuddle);
        Piece splash = puddle.Put(MudSplash).Hidden();
        mud.TouchArea(0, 0, width: 200, height: 44).Pressed().Wobbles().Sounds(Sounds.Tap.Plop).Puffs(_mud);
        Holder wallow = puddle.AddPetSpot(0, 0, SocketTagValues.AREA_PET_SITTING).ReceivesWithSound(Sounds.Water.Splash);
        wallow.Received.Soils(wallow);
        wallow.GivenByFinger.ShowsBriefly(splash).Puffs(_mud, 0, -20);
    }

    /// <summary>Adds a tub in which pets, dolls and children are washed.</summary>
    /// <returns>The seat in the tub.</returns>
    public static Holder AddPetTub(this Stage room, float x, float y)
    {
        const float BOTTOM_HEIGHT = 34; // pixels

        Piece tub = room.AddFurniture("Pet tub", x, y, shadowRadius: 96).Layers(TubBack);
        Holder bather = tub.AddPetSpot(0, -BOTTOM_HEIGHT, SocketTagValues.AREA_PET_SITTING).ReceivesWithSound(Sounds.Water.Splash)
            .HidesBelow(BOTTOM_HEIGHT).TakesOnly(Tags.Sitting);
        Piece foam = tub.Put(TubFoam);
        Piece front = tub.Put(TubFront).TouchArea(0, -26, width: 196, height: 50);
        front.Pressed().Wobbles().Wobbles(foam).Sounds(Sounds.Water.Bubbles).Puffs(Baths.Foam, 0, -60);
        bather.Received.Washes(bather);
        bather.GivenByFinger.Wobbles(foam).Puffs(Baths.Foam, 0, -40).Puffs(Puff.Drops, 0, -40);
        return bather;
    }
}
