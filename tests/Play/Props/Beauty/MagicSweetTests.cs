using Content;
using Content.Animals;
using Content.Beauty;
using Content.Household;
using Content.Toys;
using Framework.Extensions;

namespace Play;

/// <summary>
/// Tests of sweets that make whoever eats them float, shrink or change colour for a while, and of the wand that does such magic too.
/// </summary>
public class MagicSweetTests() : PropTest(FurnishRoom)
{
    private const float EFFECT_SECONDS = 10; // after which the magic of any sweet has ended
    private const float TINY = 0.2f; // the scale of somebody who has shrunk

    /// <summary>What ends the magic. The strip is the one at the screen's edge that shows people.</summary>
    public enum End
    {
        ByItself,
        StripOpened,
        PutIntoStrip,
        Leaving,
        Quitting,
    }

    private static void FurnishRoom(Stage room)
    {
        room.AddMagicSweets(700, 650);
        room.AddGroup("Shelf over Dad's head", 300, 420).AddShelf(-100, 100, 0); // he flies past it, and must not land there
        room.AddPerson(Cast.Dad, 300, 660).Holds(Playthings.MagicWand, Side.Right);
        room.AddPerson(Cast.Pia, 1000, 660);
        room.AddGrownUpsBed(1200, 600);
        room.AddPet(Species.Dog, 560, 750);
        room.AddPerson(Cast.Mum with { Wears = [Clothes.StrawHat] }, 90, 745).Carries(Cast.Bo);
    }

    [Theory]
    [InlineData("sweet-floating", "Dad", End.ByItself), InlineData("sweet-floating", "Pia", End.StripOpened)]
    [InlineData("sweet-floating", "Dad", End.Leaving), InlineData("sweet-floating", "Pia", End.Quitting)]
    [InlineData("sweet-shrinking", "Dad", End.ByItself), InlineData("sweet-shrinking", "Pia", End.StripOpened)]
    [InlineData("sweet-shrinking", "Pia", End.PutIntoStrip), InlineData("sweet-shrinking", "Dad", End.Leaving)]
    [InlineData("sweet-colouring", "Dad", End.ByItself), InlineData("sweet-colouring", "Pia", End.StripOpened)]
    [InlineData("sweet-colouring", "Dad", End.Quitting)]
    public void Who_ate_one_is_as_before_however_it_ends(string sweet, string name, End end)
    {
        Appearance before = AppearanceOf(name);
        if (end == End.PutIntoStrip)
        {
            OpenStrip(); // first, as an opening strip ends the magic
            Enchant(name, sweet);
        }
        else
        {
            Eat(sweet, name);
        }
        float secondsUntilMagicShows = sweet == "sweet-floating" ? 1.7f : 1.2f;
        WaitSeconds(secondsUntilMagicShows);
        Assert.NotEqual(before, AppearanceOf(name));

        if (end == End.PutIntoStrip)
        {
            PeopleStrip.AddCharacter(Toy(name));
            Tick(2);
            Assert.Equal(before.Scale, AppearanceOf(name).Scale);
            return;
        }

        if (end == End.StripOpened) OpenStrip();
        else if (end == End.Leaving) LeaveAndComeBack();
        else if (end == End.Quitting) Restart();
        WaitSeconds(end == End.ByItself ? EFFECT_SECONDS : 2);

        Assert.Equal(before, AppearanceOf(name));
        AssertNobodyIsEnchanted();

        // Beds take nobody who is tiny, so the bed shows that the magic has ended.
        if (end == End.StripOpened) PeopleStrip.Hide(force: true);
        WaitSeconds(1);
        Carry(Toy(name), Part<Socket>("Bed/Bed"));
        Assert.True(Person(name).isSleeping);
    }

    [Theory, InlineData("sweet-floating"), InlineData("sweet-shrinking")]
    public void Left_between_the_last_bite_and_the_magic_the_eater_is_as_before(string sweet)
    {
        Appearance before = AppearanceOf("Dad");
        Finger finger = Hold(Toy(sweet), Part<Socket>("Dad/Mouth Socket").Transform.PositionXY);

        // After the last bite, the sweet waits for a moment before it disappears and does its magic.
        WaitUntil(() => Toy(sweet).GetComponent<FoodItem>()!.IsCallPending(nameof(FoodItem.DestroyDraggable)), maxSeconds: 8);
        finger.Up();
        LeaveAndComeBack();
        WaitSeconds(2);

        Assert.Equal(before, AppearanceOf("Dad"));
        Carry(Toy("Dad"), Part<Socket>("Bed/Bed"));
        Assert.True(Person("Dad").isSleeping);
    }

    [Fact]
    public void A_tiny_person_is_carried_about_tapped_and_grows_on_their_feet()
    {
        Appearance before = AppearanceOf("Dad");
        Eat("sweet-shrinking", "Dad");
        WaitSeconds(1);
        Assert.Equal(TINY, PictureOf("Dad").LocalScale.X, precision: 2);
        Tap(Toy("Dad"));
        Carry(Toy("Dad"), Part<Socket>("Bed/Bed")); // the bed takes nobody who is so small
        Assert.False(Person("Dad").IsInSocket);

        // Taps don't disturb him while he grows back.
        Carry(Toy("Dad"), 460, 640);
        float feetY = Toy("Dad").GetLowestPoint;
        for (int tap = 0; tap < 12; tap++) Tap(Toy("Dad"));
        WaitSeconds(3);

        Assert.Equal(before.Scale, PictureOf("Dad").LocalScale.X, precision: 3);
        Assert.Equal(feetY, Toy("Dad").GetLowestPoint, precision: 1);
    }

    [Fact]
    public void Somebody_in_bed_tastes_no_magic_and_can_have_some_afterwards()
    {
        Enchant("Dad", "sweet-colouring");
        Enchant("Dad", "sweet-shrinking");
        WaitSeconds(EFFECT_SECONDS);
        Assert.Equal(1, PictureOf("Dad").LocalScale.X); // the second sweet did nothing while the first still worked

        Carry(Toy("Dad"), Part<Socket>("Bed/Bed"));
        Enchant("Dad", "sweet-shrinking"); // does nothing, as he lies in bed
        Carry(Toy("Dad"), 460, 640);
        Eat("sweet-shrinking", "Dad");
        WaitSeconds(1);
        Assert.Equal(TINY, PictureOf("Dad").LocalScale.X, precision: 2);
    }

    [Fact]
    public void What_a_dog_eats_on_somebodys_arm_does_nothing_to_them()
    {
        Carry(Toy("Dog"), Part<Socket>("Pia/Hand Left Socket"));
        Appearance before = AppearanceOf("Pia");
        Transform mouth = Part<Transform>("Dog/Eating place");
        Toy("sweet-colouring").GetRequiredComponent<SpecialSeeds>().AddEffectToCharacter(mouth);
        WaitSeconds(1.2f);
        Assert.Equal(before, AppearanceOf("Pia"));
    }

    [Fact]
    public void Its_spell_is_heard_though_the_sweet_is_gone()
    {
        Eat("sweet-floating", "Dad");
        WaitSeconds(0.2f);
        Assert.Equal(1, CountPlaying(Sounds.Salon.Floating));
    }

    [Fact]
    public void What_a_tiny_person_wore_and_carried_has_its_own_size()
    {
        Enchant("Mum", "sweet-shrinking");
        WaitSeconds(1);
        Carry(Toy("Bo"), 860, 700);
        Carry(Toy("straw-hat"), 760, 700);
        AssertHaveOwnSize("Bo", "straw-hat");
        WaitSeconds(EFFECT_SECONDS);
        AssertHaveOwnSize("Bo", "straw-hat");
    }

    /// <param name="part">Where on Pia the wand is let go.</param>
    /// <param name="isKept">Whether she then holds the wand. Otherwise it goes back into Dad's hand.</param>
    [Theory, InlineData("Wig", false), InlineData("Torso", true)]
    public void A_wand_enchants_whom_it_is_let_go_on_and_not_whoever_has_lent_it(string part, bool isKept)
    {
        Carry(Toy("magic-wand"), Part<Socket>($"Pia/{part} Socket")); // out of Dad's hand

        Assert.Equal(TINY, PictureOf("Pia").LocalScale.X);
        Assert.Equal(1, PictureOf("Dad").LocalScale.X);
        string holder = isKept ? "Pia" : "Dad";
        Assert.Equal(holder, Toy("magic-wand").GetComponentAbove<CharacterController>()?.Name);
    }

    [Fact]
    public void A_wand_changes_also_who_lies_in_bed()
    {
        Carry(Toy("Pia"), Part<Socket>("Bed/Bed"));
        Color own = Person("Pia").FindOwn<CharacterHair>()!.GetColor();
        Carry(Toy("magic-wand"), Part<Socket>("Pia/Wig Socket"));
        Assert.NotEqual(own, Person("Pia").FindOwn<CharacterHair>()!.GetColor());
    }

    /// <summary>Does the magic of a sweet without the time that it takes to eat it.</summary>
    private static void Enchant(string name, string sweet) =>
        Toy(sweet).GetRequiredComponent<SpecialSeeds>().AddEffectToCharacter(Person(name).Transform);

    /// <summary>Opens the strip of people with its first category.</summary>
    private static void OpenStrip() => PeopleStrip.Show(index: 0, force: false);

    /// <summary>
    /// Asserts that no magic is at work. While it is, the enchanted person has a component of the same type as the sweets have.
    /// </summary>
    private static void AssertNobodyIsEnchanted() =>
        Assert.DoesNotContain(All<SpecialSeeds>(), magic => magic.GetComponent<Draggable>() is null);

    private static void AssertHaveOwnSize(params string[] names) =>
        Assert.All(names, name => Assert.Equal(Vector3.One, ScaleOf(name)));

    /// <summary>Returns the scale in which something is drawn, rounded.</summary>
    private static Vector3 ScaleOf(string name)
    {
        Vector3 scale = Vector3.One;
        for (Transform? at = PictureOf(name); at is not null; at = at.Parent) scale *= at.LocalScale;
        return new Vector3(MathF.Round(scale.X, 2), MathF.Round(scale.Y, 2), 1);
    }

    private static Appearance AppearanceOf(string name)
    {
        CharacterController person = Person(name);
        return new Appearance(
            Scale: PictureOf(name).LocalScale.X,
            Tilt: MathF.Round(TiltOf(person)),
            Skin: person.Head!.GetUnlitColor(),
            TouchArea: ((BoxCollider2D)Toy(name).draggableCollider).Size,
            HasMenu: IsShown($"{name}/Menu Emotions"),
            FeetY: MathF.Round(Toy(name).GetLowestPoint, 1));
    }

    private void Eat(string sweet, string name)
    {
        Finger finger = Hold(Toy(sweet), Part<Socket>($"{name}/Mouth Socket").Transform.PositionXY);
        WaitUntil(() => !Toy(sweet).GameObject.IsActiveSelf, maxSeconds: 5);
        finger.Up();
    }

    /// <summary>All about somebody that magic may change.</summary>
    /// <param name="HasMenu">Whether a menu of feelings is shown beside them.</param>
    private sealed record Appearance(float Scale, float Tilt, Color Skin, Vector2 TouchArea, bool HasMenu, float FeetY);
}
