using Content.Toys;
using static Content.Pictures.Campsite;

namespace Content;

/// <summary>The two tents, and the sleeping bags out in the open.</summary>
/// <remarks>
/// Positions are pixels to the right and down, from the upper left corner of the place. On furniture, they count from where that stands or
/// hangs, and parts that are added later are drawn in front.
/// </remarks>
internal static class CampsiteTents
{
    public static void AddTents(this Stage room)
    {
        room.AddTent(900, 618, (TentCoralFlapsClosed, TentCoralFront, TentCoralFlapsOpen), MatRed, isOpen: true)
            .Person(CampsitePeople.TentCamper);
        room.AddTent(Campsite.SECOND_TENT_X, 618, (TentVioletFlapsClosed, TentVioletFront, TentVioletFlapsOpen), MatBlue, isOpen: false)
            .Take(CuddlyToys.TeddyBear.New(height: 120));
        room.AddSleepingBag(SleepingBagOrangeBack, SleepingBagOrangeFront, 640, 716).Person(CampsitePeople.Sleeper);
        room.AddSleepingBag(SleepingBagBlueBack, SleepingBagBlueFront, Campsite.PATH_X + 400, 716);
        room.Toy(SleepingBagBlueRolled, Stuff.Cloth, 1060, 690).Says(Sounds.Handle.Zip).Tapped.Hops(height: 16);
    }

    /// <summary>Makes a rolled-up mat.</summary>
    public static Toy NewMat(Picture look) => Toy.Loose(look, Stuff.Cloth).Says(Sounds.Tap.Cushion);

    /// <summary>Adds a tent with a rolled-up mat in it. A tap on its flaps opens and shuts it.</summary>
    /// <returns>The place inside, in which a child or a toy stands.</returns>
    private static Holder AddTent(
        this Stage room, float x, float y, (Picture Shut, Picture Front, Picture Open) look, Picture mat, bool isOpen)
    {
        Piece tent = room.Stand("Tent", x, y, shadow: 200).IgnoredByLamps();
        Piece inside = tent.Thing("Inside").Layers(TentInside);
        inside.LampInside(y: -236, size: 0.4f);
        inside.Shelf(left: -96, right: 96, y: -8).Take(NewMat(mat), -44);
        Holder place = inside.Footing(0, -6).ForChildren();
        Piece shut = tent.Thing("Shut flaps").Layers(look.Shut);
        Piece front = tent.Put(look.Front);
        Piece open = tent.Thing("Open flaps").Layers(look.Open);
        Piece leftFlap = open.Edge(-100, -100, height: 190);
        Piece rightFlap = open.Edge(100, -100, height: 190);
        tent.Switch(isOpen).FlippedByTapsOn(shut, leftFlap, rightFlap)
            .Opens(shut, open, new(Sounds.Handle.Zip, Sounds.Handle.Zip)).Shows(inside);
        tent.SnowCovers(TentSnow);

        // A tap above the flaps only shakes the tent.
        tent.Thing("Top", 0, -330).TouchArea(0, 0, width: 100, height: 80).Tapped().Wobbles(front).Sounds(Sounds.Tap.Cushion);
        return place;
    }

    /// <returns>The place of whoever sleeps in the bag.</returns>
    private static Holder AddSleepingBag(this Stage room, Picture back, Picture front, float x, float y)
    {
        Piece bag = room.Stand("Sleeping bag", x, y).Layers(back);
        Holder bed = bag.Bed(-70, -40, length: 260);
        bag.Thing("Cover").Layers(front).Answers(Sounds.Tap.Cushion);
        bag.Bedside(bed);
        return bed;
    }
}
