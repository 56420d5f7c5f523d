using static Content.Pictures.ShipGalley;

namespace Content.Cooking;

/// <summary>An oven like a whale. It spouts while it cooks the dish that its menu shows, and then opens its mouth with the dish.</summary>
public static class WhaleOvens
{
    // The names by which the parts of the oven are found at each visit. Saved rooms contain them, so they can't be changed.
    private const string OVEN = "Whale oven";
    private const string TONGUE = "Whale oven/Tongue";
    private const string BUTTON = "Whale oven/Button";
    private const string FACE = "Whale oven/Face";
    private const string LEFT_ARROW = "Whale oven/Back";
    private const string RIGHT_ARROW = "Whale oven/On";
    private const string BLOWHOLE = "Whale oven/Blowhole";

    // Pixels from the foot of the oven. The button is on the left, and the lamp on the right.
    private const float CONTROL_X = 186;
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

    // Nothing reads this field. Declaring it makes the oven work at each visit.
    private static readonly Fitting _oven = Fitting.AtEachVisit<CorvelleFirstCafeteriaFoodMachine>(OVEN, (oven, props) =>
    {
        Clickable face = props.Find<Clickable>(FACE);
        oven.cookButton = props.Find<Clickable>(BUTTON);
        oven.topClickable = (BoxCollider2D)face.clickableCollider;
        oven.leftButton = props.Find<CircleCollider2D>(LEFT_ARROW);
        oven.rightButton = props.Find<CircleCollider2D>(RIGHT_ARROW);
        oven.here = props.Find<Transform>(TONGUE);
        oven.psEntity = props.Find<ParticleSystemEntity>(BLOWHOLE);
        oven.cookDuration = COOKING_SECONDS;
        oven.loopSound = Sounds.Galley.Whale;
        oven.dingSound = Sounds.Kitchen.Ding;
        face.onPointerDown += _ => oven.CloseOpenDoor(); // opens the mouth, if no dish is in it
    });

    /// <param name="menuX">With menuY, the middle of the menu on the wall, in pixels from the oven's foot.</param>
    public static void AddWhaleOven(this Stage room, float x, float y, float menuX, float menuY, params Picture[] dishes)
    {
        Piece oven = room.AddFurniture(OVEN, x, y, shadowRadius: 200).FindableAs(OVEN);

        // The whale sings when it is touched while it cooks. At other times, the face in front of this area gets the touch.
        oven.TouchArea(0, -140, width: 380, height: 280).Pressed().Wobbles().Sounds(Sounds.Galley.WhaleSong);
        ParticleSystemEntity spout = _spout.AddTo(oven.AddGroup("Blowhole", 0, -300).FindableAs(BLOWHOLE));
        spout.duration = COOKING_SECONDS;
        spout.rate = new Vector2(2.4f);

        oven.Put(WhaleOvenBack);
        oven.Put(WhaleOvenGlow).Glowing();
        Piece face = oven.AddGroup("Face").TouchArea(0, -140, width: 380, height: 280).FindableAs(FACE);
        face.Pressed().Sounds(Sounds.Galley.Snap);
        oven.AddGroup("Spout", 0, -318).TouchArea(0, 0, width: 130, height: 70)
            .Pressed().Puffs(_spout, 0, 18).Sounds(Sounds.Water.Squirt).Wobbles(oven);
        oven.AddGroup("Tongue", 0, -58).FindableAs(TONGUE);
        oven.Put(WhaleOvenFront);
        Piece mouth = oven.Put(WhaleOvenDoor1);

        // Executed to open the mouth, and reverted to shut it.
        ActionSpriteAnimator jaws =
            oven.AddFrameAnimation(mouth, JAW_FRAME_SECONDS, WhaleOvenDoor1, WhaleOvenDoor2, WhaleOvenDoor3).FromTheStart();
        Switch open = oven.AddSwitch().Hides(oven.Put(LampReadyOff, CONTROL_X, CONTROL_Y))
            .Shows(oven.Put(LampReadyOn, CONTROL_X, CONTROL_Y).Glowing());
        oven.When(jaws.animationExecuteEnd).TurnsOn(open).Puffs(Puff.Steam, 0, -110);
        oven.When(jaws.animationRevert).TurnsOff(open);

        room.AddThroat(x, y, oven, jaws, open);

        oven.AddRoundButton(ButtonCook, ButtonCookPressed, -CONTROL_X, CONTROL_Y).Owner.FindableAs(BUTTON);
        (_, Piece leftArrow, Piece rightArrow) = oven.AddDishMenu(menuX, menuY, DishMenus.AddDish, dishes);
        leftArrow.FindableAs(LEFT_ARROW);
        rightArrow.FindableAs(RIGHT_ARROW);
    }

    /// <summary>Lets the whale eat what is put into its open mouth. The eaten things come back where they belong.</summary>
    /// <remarks>The throat is not a part of the oven, since no finger can take what is in the oven.</remarks>
    /// <param name="open">Is on while the mouth is open.</param>
    private static void AddThroat(this Stage room, float x, float y, Piece oven, ActionSpriteAnimator jaws, Switch open)
    {
        Holder throat = room.AddGroup("Whale's throat", x, y).DrawnAsIfAtY(y + 1).AddBin(0, -58, width: 190, reachAbove: 100)
            .ReceivesWithSound(Sounds.Food.Gulp[0]);
        open.Enables(throat.Socket);
        throat.GivenByFinger.Wobbles(oven).Does(jaws.Execute) // the open mouth snaps once
            .Sounds(Sounds.Galley.WhaleSong).Puffs(Puff.Hearts, 0, -230);
    }
}
