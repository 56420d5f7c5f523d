using Doll = Content.Pictures.Characters.Doll;

namespace Content.Toys;

/// <summary>A cloth doll. It sits, sleeps and wears hats like a person, and giggles at a tap.</summary>
public static class ClothDolls
{
    /// <summary>Adds a doll that sits, with the middle of its foot at the point of the holder.</summary>
    public static void AddClothDoll(this ToyHolder holder)
    {
        const float SCALE = 0.56f; // of the pictures and their positions
        const float HIPS_HEIGHT = 12; // pixels

        Piece head = null!; // set while the toy adds its pictures
        Toy doll = holder.AddToy("Cloth doll", Stuff.Plush, 0, 0, look =>
        {
            Piece hips = look.AddGroup("Hips", 0, -HIPS_HEIGHT).Scaled(SCALE);
            hips.Put(Doll.LegSitting, -15, 0).Mirrored();
            hips.Put(Doll.LegSitting, 15, 0);
            hips.Put(Doll.Torso);
            hips.Put(Doll.Arm, -18, -52).Mirrored().Turned(24);
            hips.Put(Doll.Arm, 18, -52).Turned(-24);
            head = hips.AddGroup("Head", 0, -64).Scaled(0.92f).Layers(Doll.Head, Doll.Hair);
        });
        doll.BehavesLikeDoll().SoundsWhenTapped(Sounds.Voice.Baby.Giggle);
        doll.Tapped.Swings(head).Puffs(Puff.Hearts, 0, -120);
    }
}
