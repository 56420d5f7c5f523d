using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A stove with a switch for each burner. A glowing one cooks the food on it, by itself or in a pan.</summary>
[Saved]
public sealed class CorvelleSecondStove : Prop
{
    private const float GLOWS_UP_IN = 0.4f; // seconds

    /// <summary>The colour of a switch.</summary>
    public static readonly Color On = Color.Hex(0x8fe07a);
    public static readonly Color Off = Color.Hex(0xff8a7a);

    public List<Stove> stoveList = [];

    protected override void Start()
    {
        foreach (Stove burner in stoveList)
        {
            var heating = new Work(this, () => HeaterAnimation(burner));
            WhenTapped(burner.switcher, heating.Begin);
            WhenReceived(burner.socket, item => PutOn(burner, item));
            WhenRemoved(burner.socket, item => TakeOff(burner, item));
            foreach (SocketHandlerBase item in burner.socket.Elements) PutOn(burner, item);
        }
        WhenLoaded(() => stoveList.ForEach(HeatAll)); // what was left on the fire cooks on
    }

    private static IEnumerator HeaterAnimation(Stove burner)
    {
        bool glows = !burner.isOn;
        burner.switcher.GetRequiredComponent<SpriteRenderer>().SetUnlitColor(glows ? On : Off);
        ActionSpriteTint glow = burner.heatSprite.GetRequiredComponent<ActionSpriteTint>();
        glow.SetDuration(GLOWS_UP_IN);
        glow.SetExecuteColor(Color.White.WithAlpha(glows ? 1 : 0));
        glow.Execute();
        yield return Wait.Seconds(GLOWS_UP_IN);

        burner.isOn = glows;
        ActionAudioControl sound = burner.switcher.GetRequiredComponent<ActionAudioControl>();
        if (glows) sound.Execute();
        else sound.Revert();
        HeatAll(burner);
    }

    private static void HeatAll(Stove burner) => Heat(burner, burner.socket);

    private static void Heat(Stove burner, Component? foodOrPan)
    {
        foreach (FoodItem food in foodOrPan?.GetComponentsBelow<FoodItem>() ?? [])
        {
            if (burner.isOn) food.StartCooking();
            else food.StopCooking();
        }
    }

    private void PutOn(Stove burner, SocketHandlerBase item)
    {
        if (item == null) return;
        if (burner.isOn) Heat(burner, item);
        burner.ForgetPan?.Invoke();
        Socket? pan = item.GetComponentBelow<Socket>(includeInactive: true);
        burner.ForgetPan = WhenReceived(pan, food => Heat(burner, food)) + WhenRemoved(pan, Cool);
    }

    private void TakeOff(Stove burner, SocketHandlerBase item)
    {
        Cool(item);
        burner.ForgetPan?.Invoke();
        burner.ForgetPan = null;
    }

    private static void Cool(SocketHandlerBase item) => item.GetComponentsBelow<FoodItem>().ForEach(food => food.StopCooking());

    /// <summary>One of its burners.</summary>
    [Saved]
    public class Stove
    {
        public Clickable switcher = null!; // a picture, with the burner's sound
        public SpriteRenderer heatSprite = null!; // the glow, with what fades it
        public bool isOn;
        public Socket socket = null!;

        internal Action? ForgetPan;
    }
}
