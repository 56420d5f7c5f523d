using static Content.Pictures.ShipGalley;

namespace Content.Cooking;

/// <summary>
/// An oven like a whale. It spouts while it cooks the dish that its menu shows, and then opens its mouth with the dish. The component
/// <see cref="CorvelleFirstCafeteriaFoodMachine"/> does the cooking.
/// </summary>
public static class WhaleOvens
{
    // The names by which ConnectOven finds the parts. Saved rooms contain them, so they can't be changed.
    private const string OVEN = "Whale oven";
    private const string TONGUE = "Whale oven/Tongue";
    private const string BUTTON = "Whale oven/Button";
    private const string FACE = "Whale oven/Face";
    private const string LEFT_ARROW = "Whale oven/Back"; // to the dish before
    private const string RIGHT_ARROW = "Whale oven/On"; // on to the next dish
    private const string BLOWHOLE = "Whale oven/Blowhole";

    // Pixels from the foot of the oven.
    private const float MOUTH_Y = -58;
    private const float CONTROL_X = 186; // of the lamp; the button is as far to the left
    private const float CONTROL_Y = -26;

    private const float COOKING_SECONDS = 3.5f;
    private const float JAW_FRAME_SECONDS = 0.07f;

    private static readonly Puff _spout = new("Whale spout", new(WhaleSpout1, WhaleSpout2, WhaleSpout3)
    {
        Count = 1,
        Size = 0.9f,
        Speed = 0.05f,
        Seconds = 0.5f,
        SpreadDegrees = 0,
    });

    // The component that cooks isn't saved. The game finds this field by its type, and adds the component at each visit.
    private static readonly Fitting _cooking = Fitting.AtEachVisit<CorvelleFirstCafeteriaFoodMachine>(OVEN, ConnectOven);

    /// <summary>Adds the oven with its foot at this position, and its menu.</summary>
    /// <param name="menuX">With menuY, the middle of the menu on the wall, in pixels from the oven's foot.</param>
    public static void AddWhaleOven(this Stage room, float x, float y, float menuX, float menuY, params Picture[] dishes)
    {
        Piece oven = room.AddFurniture(OVEN, x, y, shadowRadius: 200).FindableAs(OVEN);
        oven.AddWhale();
        ActionSpriteAnimator jaws = oven.AddJaws();
        Switch open = oven.AddLampForOpenMouth(jaws);
        room.AddThroat(x, y, oven, jaws, open);

        oven.AddRoundButton(ButtonCook, ButtonCookPressed, -CONTROL_X, CONTROL_Y).Owner.FindableAs(BUTTON);
        (_, Piece leftArrow, Piece rightArrow) = oven.AddDishMenu(menuX, menuY, DishMenus.AddDish, dishes);
        leftArrow.FindableAs(LEFT_ARROW);
        rightArrow.FindableAs(RIGHT_ARROW);
    }

    private static void ConnectOven(CorvelleFirstCafeteriaFoodMachine oven, FindableObjects props)
    {
        Clickable face = props.Find<Clickable>(FACE);
        oven.cookButton = props.Find<Clickable>(BUTTON);
        oven.topClickable = (BoxCollider2D)face.clickableCollider;
        oven.leftButton = props.Find<CircleCollider2D>(LEFT_ARROW);
        oven.rightButton = props.Find<CircleCollider2D>(RIGHT_ARROW);
        oven.here = props.Find<Transform>(TONGUE); // where the cooked dish lies
        oven.psEntity = props.Find<ParticleSystemEntity>(BLOWHOLE);
        oven.cookDuration = COOKING_SECONDS;
        oven.loopSound = Sounds.Galley.Whale;
        oven.dingSound = Sounds.Kitchen.Ding;
        face.onPointerDown += _ => oven.CloseOpenDoor(); // despite the name, this opens the mouth, if no dish is in it
    }

    /// <summary>Adds the whale without its jaws.</summary>
    private static void AddWhale(this Piece oven)
    {
        // At a touch, the whale snaps with its jaws. While it cooks, the component disables the face, and this area behind it answers: the
        // whale sings.
        oven.TakesTouchesAllOver().Pressed().Wobbles().Sounds(Sounds.Galley.WhaleSong);
        ParticleSystemEntity spout = _spout.AddTo(oven.AddGroup("Blowhole", 0, -300).FindableAs(BLOWHOLE));
        spout.duration = COOKING_SECONDS;
        spout.rate = new Vector2(2.4f); // spouts a second

        oven.Put(WhaleOvenBack);
        oven.Put(WhaleOvenGlow).Glowing();
        oven.AddGroup("Face").TakesTouchesAllOver().FindableAs(FACE).Pressed().Sounds(Sounds.Galley.Snap);
        oven.AddGroup("Spout", 0, -318).TouchArea(0, 0, width: 130, height: 70)
            .Pressed().Puffs(_spout, 0, 18).Sounds(Sounds.Water.Squirt).Wobbles(oven);
        oven.AddGroup("Tongue", 0, MOUTH_Y).FindableAs(TONGUE);
        oven.Put(WhaleOvenFront);
    }

    private static Piece TakesTouchesAllOver(this Piece whale) => whale.TouchArea(0, -140, width: 380, height: 280);

    /// <returns>
    /// The action that opens the mouth, and shuts it on a revert. It always begins with the shut mouth, so an open one snaps.
    /// </returns>
    private static ActionSpriteAnimator AddJaws(this Piece oven)
    {
        // The component that cooks takes the first ActionSpriteAnimator on the oven's own object for its door. So this has to be the first.
        Piece mouth = oven.Put(WhaleOvenDoor1);
        return oven.AddFrameAnimation(mouth, JAW_FRAME_SECONDS, WhaleOvenDoor1, WhaleOvenDoor2, WhaleOvenDoor3).FromTheStart();
    }

    /// <summary>Adds a lamp that is lit while the mouth is wide open.</summary>
    /// <returns>A switch that is on meanwhile.</returns>
    private static Switch AddLampForOpenMouth(this Piece oven, ActionSpriteAnimator jaws)
    {
        Switch open = oven.AddSwitch().Hides(oven.Put(LampReadyOff, CONTROL_X, CONTROL_Y))
            .Shows(oven.Put(LampReadyOn, CONTROL_X, CONTROL_Y).Glowing());
        oven.When(jaws.animationExecuteEnd).TurnsOn(open).Puffs(Puff.Steam, 0, -110);
        oven.When(jaws.animationRevert).TurnsOff(open);
        return open;
    }

    /// <summary>Lets the whale eat what is put into its open mouth. The eaten things come back where they belong.</summary>
    /// <remarks>The throat is not a part of the oven, since no finger can take what is in the oven.</remarks>
    /// <param name="open">Is on while the mouth is open.</param>
    private static void AddThroat(this Stage room, float x, float y, Piece oven, ActionSpriteAnimator jaws, Switch open)
    {
        Holder throat = room.AddGroup("Whale's throat", x, y).DrawnAsIfAtY(y + 1) // just in front of the oven
            .AddBin(0, MOUTH_Y, width: 190, reachAbove: 100).ReceivesWithSound(Sounds.Food.Gulp[0]);
        open.Enables(throat.Socket);
        throat.GivenByFinger.Wobbles(oven).Does(jaws.Execute) // snaps
            .Sounds(Sounds.Galley.WhaleSong).Puffs(Puff.Hearts, 0, -230);
    }
}
