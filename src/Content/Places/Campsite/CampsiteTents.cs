using Content.Toys;
using static Content.Pictures.Campsite;

namespace Content;

/// <summary>The two tents, and the sleeping bags out in the open.</summary>
internal static class CampsiteTents
{
    private static readonly TentLook _coral = new(TentCoralFlapsClosed, TentCoralFront, TentCoralFlapsOpen, MatRed);
    private static readonly TentLook _violet = new(TentVioletFlapsClosed, TentVioletFront, TentVioletFlapsOpen, MatBlue);

    public static void AddTents(this Stage room)
    {
        room.AddTent(900, 618, _coral, isOpen: true).AddPerson(CampsitePeople.TentCamper);
        room.AddTent(Campsite.SECOND_TENT_X, 618, _violet, isOpen: false).AddToy(CuddlyToys.TeddyBear.New(height: 120));
        room.AddSleepingBag(SleepingBagOrangeBack, SleepingBagOrangeFront, 640, 716).AddPerson(CampsitePeople.Sleeper);
        room.AddSleepingBag(SleepingBagBlueBack, SleepingBagBlueFront, Campsite.PATH_X + 400, 716);
        room.AddToy(SleepingBagBlueRolled, Stuff.Cloth, 1060, 690).SoundsWhenTapped(Sounds.Handling.Zip).Tapped.Hops(height: 16);
    }

    /// <summary>Makes a rolled-up mat. There is one in each tent, and one by the fire.</summary>
    public static Toy NewMat(Picture look) => Toy.FromPicture(look, Stuff.Cloth).SoundsWhenTapped(Sounds.Tap.Cushion);

    /// <summary>Adds a tent with a rolled-up mat in it. A tap on its flaps opens and shuts it.</summary>
    /// <returns>The place inside, in which a child or a toy stands.</returns>
    private static Holder AddTent(this Stage room, float x, float y, TentLook look, bool isOpen)
    {
        Piece tent = room.AddFurniture("Tent", x, y, shadowRadius: 200).IgnoredByLamps();
        Piece inside = tent.AddGroup("Inside").Layers(TentInside);
        inside.AddLampInside(y: -236, size: 0.4f);
        inside.AddShelf(left: -96, right: 96, y: -8).AddToy(NewMat(look.Mat), -44);
        Holder place = inside.AddFoothold(0, -6).ForChildren();
        Piece front = AddFront(tent, look, isOpen, inside);
        tent.SnowCovers(TentSnow);

        // A tap above the flaps only shakes the tent.
        tent.AddGroup("Top", 0, -330).TouchArea(0, 0, width: 100, height: 80).Tapped().Wobbles(front).Sounds(Sounds.Tap.Cushion);
        return place;
    }

    /// <summary>Adds the tent's front and its flaps. What is inside is shown only while the flaps are open.</summary>
    /// <returns>The front without the flaps.</returns>
    private static Piece AddFront(Piece tent, TentLook look, bool isOpen, Piece inside)
    {
        Piece shutFlaps = tent.AddGroup("Shut flaps").Layers(look.ShutFlaps);
        Piece front = tent.Put(look.Front);
        Piece openFlaps = tent.AddGroup("Open flaps").Layers(look.OpenFlaps);
        Piece leftFlap = openFlaps.AddTouchStrip(-100, -100, height: 190);
        Piece rightFlap = openFlaps.AddTouchStrip(100, -100, height: 190);
        tent.AddSwitch(isOpen).FlippedByTapsOn(shutFlaps, leftFlap, rightFlap)
            .Opens(shutFlaps, openFlaps, new DoorSounds(Sounds.Handling.Zip)).Shows(inside);
        return front;
    }

    /// <returns>The place of whoever sleeps in the bag.</returns>
    private static Holder AddSleepingBag(this Stage room, Picture back, Picture front, float x, float y)
    {
        Piece bag = room.AddFurniture("Sleeping bag", x, y).Layers(back);
        Holder bed = bag.AddBed(-70, -40, length: 260);
        bag.AddGroup("Cover").Layers(front).WobblesWhenPressed(Sounds.Tap.Cushion);
        bag.AddBedside(bed);
        return bed;
    }

    /// <param name="Mat">The rolled-up mat in the tent.</param>
    private sealed record TentLook(Picture ShutFlaps, Picture Front, Picture OpenFlaps, Picture Mat);
}
