using Content.Toys;
using static Content.Pictures.Campsite;

namespace Content;

/// <summary>Two tents, and sleeping bags for whoever would rather see the stars.</summary>
internal static class CampsiteTents
{
    public static void AddTents(this Stage room)
    {
        room.AddTent(900, 618, (TentCoralFlapsClosed, TentCoralFront, TentCoralFlapsOpen), MatRed, isOpen: true)
            .Person(CampsitePeople.Camper);
        room.AddTent(Campsite.SECOND_TENT, 618, (TentVioletFlapsClosed, TentVioletFront, TentVioletFlapsOpen), MatBlue, isOpen: false)
            .Take(CuddlyToys.TeddyBear.New(120));
        room.AddSleepingBag(SleepingBagOrangeBack, SleepingBagOrangeFront, 640, 716).Person(CampsitePeople.Sleeper);
        room.AddSleepingBag(SleepingBagBlueBack, SleepingBagBlueFront, Campsite.PATH + 400, 716); // for whoever finds the path
        room.Toy(SleepingBagBlueRolled, Stuff.Cloth, 1060, 690).Says(Sounds.Handle.Zip).Tapped.Hops(height: 16);
    }

    /// <summary>One in no holder, rolled up.</summary>
    public static Toy NewMat(Picture look) => Toy.Loose(look, Stuff.Cloth).Says(Sounds.Tap.Cushion);

    private static Holder AddTent(
        this Stage room, float x, float y, (Picture Shut, Picture Front, Picture Open) look, Picture mat, bool isOpen)
    {
        Piece tent = room.Stand("Tent", x, y, shadow: 200).BeyondLamps();
        Piece inside = tent.Thing("Inside").Layers(TentInside);
        inside.LampInside(-236, size: 0.4f);
        inside.Shelf(-96, 96, -8).Take(NewMat(mat), -44);
        Holder place = inside.Footing(0, -6).ForChildren();
        Piece shut = tent.Thing("Shut flaps").Layers(look.Shut);
        Piece front = tent.Put(look.Front);
        Piece open = tent.Thing("Open flaps").Layers(look.Open);
        Piece[] edges = [open.Edge(-100, -100, 190), open.Edge(100, -100, 190)];
        tent.Switch(isOpen).FlippedByTapsOn([shut, .. edges]).Opens(shut, open, new(Sounds.Handle.Zip, Sounds.Handle.Zip)).Shows(inside);
        tent.SnowCovers(TentSnow);
        tent.Thing("Top", 0, -330).TouchArea(0, 0, 100, 80).Tapped().Wobbles(front).Sounds(Sounds.Tap.Cushion);
        return place;
    }

    private static Holder AddSleepingBag(this Stage room, Picture back, Picture front, float x, float y)
    {
        Piece bag = room.Stand("Sleeping bag", x, y).Layers(back);
        Holder bed = bag.Bed(-70, -40, length: 260);
        bag.Thing("Cover").Layers(front).Answers(Sounds.Tap.Cushion);
        bag.Bedside(bed);
        return bed;
    }
}
