using static Content.Pictures.ShipGalley;

namespace Content.Cooking;

/// <summary>An oven like a whale: it spouts while it cooks the dish of its menu, and then opens its mouth on it.</summary>
public static class WhaleOvens
{
    private const string OVEN = "Whale oven";
    private const string TONGUE = "Whale oven/Tongue";
    private const string BUTTON = "Whale oven/Button";
    private const string FACE = "Whale oven/Face";
    private const string BACK = "Whale oven/Back";
    private const string ON = "Whale oven/On";
    private const string BLOWHOLE = "Whale oven/Blowhole";
    private const float COOKS_FOR = 3.5f; // seconds
    private const float SWING_FRAME = 0.07f; // seconds

    private static readonly Puff _spout = new("Whale spout", new(WhaleSpout1, WhaleSpout2, WhaleSpout3)
    {
        Count = 1,
        Size = 0.9f,
        Speed = 0.05f,
        Seconds = 0.5f,
        Fan = 0,
    });

    private static readonly Fitting _works = Fitting.Of<CorvelleFirstCafeteriaFoodMachine>(OVEN, (oven, props) =>
    {
        Clickable face = props.Find<Clickable>(FACE);
        oven.cookButton = props.Find<Clickable>(BUTTON);
        oven.topClickable = (BoxCollider2D)face.clickableCollider;
        oven.leftButton = props.Find<CircleCollider2D>(BACK);
        oven.rightButton = props.Find<CircleCollider2D>(ON);
        oven.here = props.Find<Transform>(TONGUE);
        oven.psEntity = props.Find<ParticleSystemEntity>(BLOWHOLE);
        oven.cookDuration = COOKS_FOR;
        oven.loopSound = Sounds.Galley.Whale;
        oven.dingSound = Sounds.Kitchen.Ding;
        face.onPointerDown += _ => oven.CloseOpenDoor();
    });

    /// <param name="menuX">With menuY, the middle of its menu on the wall, from the oven's foot.</param>
    public static void AddWhaleOven(this Stage room, float x, float y, float menuX, float menuY, params Picture[] dishes)
    {
        Piece oven = room.Stand(OVEN, x, y, shadow: 200).Marked(OVEN);
        oven.TouchArea(0, -140, 380, 280).Pressed().Wobbles().Sounds(Sounds.Galley.WhaleSong); // while it cooks
        ParticleSystemEntity spout = _spout.AddTo(oven.Thing("Blowhole", 0, -300).Marked(BLOWHOLE));
        spout.duration = COOKS_FOR;
        spout.rate = new Vector2(2.4f);

        oven.Put(WhaleOvenBack);
        oven.Put(WhaleOvenGlow).Glowing();
        Piece face = oven.Thing("Face").TouchArea(0, -140, 380, 280).Marked(FACE);
        face.Pressed().Sounds(Sounds.Galley.Snap);
        oven.Thing("Spout", 0, -318).TouchArea(0, 0, 130, 70).Pressed().Puffs(_spout, 0, 18).Sounds(Sounds.Water.Squirt).Wobbles(oven);
        oven.Thing("Tongue", 0, -58).Marked(TONGUE);
        oven.Put(WhaleOvenFront);
        Piece mouth = oven.Put(WhaleOvenDoor1);

        ActionSpriteAnimator jaws =
            oven.Film(mouth, SWING_FRAME, WhaleOvenDoor1, WhaleOvenDoor2, WhaleOvenDoor3).FromTheStart();
        Switch open = oven.Switch().Hides(oven.Put(LampReadyOff, 186, -26)).Shows(oven.Put(LampReadyOn, 186, -26).Glowing());
        oven.When(jaws.animationExecuteEnd).TurnsOn(open).Puffs(Puff.Steam, 0, -110);
        oven.When(jaws.animationRevert).TurnsOff(open);

        room.AddThroat(x, y, oven, jaws, open);

        oven.RoundButton(ButtonCook, ButtonCookPressed, -186, -26).Owner.Marked(BUTTON);
        (_, Piece back, Piece on) = oven.AddDishMenu(menuX, menuY, DishMenus.Stock, dishes);
        back.Marked(BACK);
        on.Marked(ON);
    }

    /// <summary>While its mouth is open, it also eats what it is given. That grows back at home.</summary>
    /// <remarks>It is no part of the oven, which locks up all that is in it.</remarks>
    private static void AddThroat(this Stage room, float x, float y, Piece oven, ActionSpriteAnimator jaws, Switch open)
    {
        Holder throat = room.Thing("Whale's throat", x, y).AtDepth(y + 1).Bin(0, -58, width: 190, reach: 100).Sounding(Sounds.Food.Gulp[0]);
        open.Enables(throat.Socket);
        throat.Given.Wobbles(oven).Does(jaws.Execute).Sounds(Sounds.Galley.WhaleSong).Puffs(Puff.Hearts, 0, -230);
    }
}
