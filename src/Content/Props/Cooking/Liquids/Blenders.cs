using static Content.Pictures.Cafe;
using Size = Framework.Extensions.LiquidItemBase.LiquidVolume;

namespace Content.Cooking;

/// <summary>A blender. It makes a drink of the fruit and vegetables in its jug, in their mixed colour.</summary>
public static class Blenders
{
    private const float JUG_FOOT_Y = -104; // pixels from the foot of the blender
    private const float JUG_WIDTH = 66; // pixels

    private static readonly Asset<SocketTag> _onBlender = SocketTagValues.DefineTag("BLENDER");
    private static readonly LiquidLook _inJug = new(JugLiquid, JugSurface, Foam: null, Level: 100);

    public static void AddBlender(this Piece counter, float x, float y)
    {
        Piece blender = counter.AddGroup("Blender", x, y).CastsShadow(radiusX: 62, radiusY: 5);
        blender.Put(Pictures.Cafe.SmoothieMaker).WobblesWhenPressed(Sounds.Tap.Rattle);
        Piece foot = blender.AddGroup("Jug's place", 0, JUG_FOOT_Y);
        Holder place = new Holder(foot, Board.Box(0, -60, width: 130, height: 190), _onBlender)
            .Snapping(Snap.AlignToSocket, Snap.BaseToSocket).RequiresExactAim().ReceivesWithSound(Sounds.Handling.Snap);
        place.Socket.receiveData.percentX = 0.5f; // the middle of the jug comes to the middle of the blender
        place.Add<SocketLiquidItemOffset>(); // but the handle makes the jug wider on one side, so this then moves the jug's mouth there
        place.AddToy(NewJug());

        Moment press = blender.AddButton(ButtonRed, ButtonRedPressed, 0, -50).CountsAsTap();
        SmoothieMaker maker = blender.Add<SmoothieMaker>();
        maker.socket = place.Socket;
        maker.clickable = press.Owner.Clickable;
        maker.redButton = press.Owner.Put(ButtonRedLit).Glowing().Hidden().GameObject;
        maker.buttonClick = Sounds.Switch.Button;
        maker.blenderLoop = Sounds.Kitchen.Blender;
        maker.blenderStop = Sounds.Kitchen.Ding;
    }

    private static Toy NewJug()
    {
        (Toy jug, Piece whirl) = Toy.WithParts("Smoothie jug", Stuff.Glass, AddBackOfJug);
        jug.BecomesClearVessel(Size.Large, _inJug, JugFront, spout: (-58, -134)).FitsInto(_onBlender);
        jug.Root.Add<DataHolderBool>().values = [true]; // the blender notes here whether the jug stands in it, as it does at first
        whirl.Renderer.IsEnabled = false; // until the blender runs

        // The blender finds this animation on the jug, and plays it while it runs.
        ActionSpriteAnimator whirling = jug.Root.AddFrameAnimation(whirl, secondsEach: 0.08f, Blend1, Blend2, Blend3, Blend4).Looping();
        Piece lid = jug.Look.Put(JugLid).Hidden();
        jug.When(whirling.animationExecute).Shows(lid);
        jug.When(whirling.animationPause).Hides(lid);
        return jug;
    }

    /// <summary>Adds what lies behind the drink: the jug's back, the place for fruit, and the whirl.</summary>
    /// <returns>The picture of the whirl.</returns>
    private static Piece AddBackOfJug(Piece look)
    {
        look.Put(JugBack);
        look.AddContainer(0, -8, JUG_WIDTH, reachAbove: 150).TakesOnly(Fruits.Press).Capacity(4).WithoutPreview();
        return look.Put(Blend1);
    }
}
