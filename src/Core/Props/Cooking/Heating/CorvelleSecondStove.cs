using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A stove with a switch for each burner. A burner that is on glows, and cooks the food on it or in its pan.</summary>
[Saved]
public sealed class CorvelleSecondStove : Prop
{
    private const float GLOW_CHANGE_SECONDS = 0.4f;

    /// <summary>The colour of the switch while its burner is on.</summary>
    public static readonly Color On = Color.Hex(0x8fe07a);

    /// <summary>The colour of the switch while its burner is off.</summary>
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
        WhenLoaded(() => stoveList.ForEach(UpdateCooking)); // food that was left on a burner cooks on
    }

    private static IEnumerator HeaterAnimation(Stove burner)
    {
        bool turnsOn = !burner.isOn;
        burner.switcher.GetRequiredComponent<SpriteRenderer>().SetUnlitColor(turnsOn ? On : Off);
        ActionSpriteTint glow = burner.heatSprite.GetRequiredComponent<ActionSpriteTint>();
        glow.SetDuration(GLOW_CHANGE_SECONDS);
        glow.SetExecuteColor(Color.White.WithAlpha(turnsOn ? 1 : 0));
        glow.Execute();
        yield return Wait.Seconds(GLOW_CHANGE_SECONDS);

        burner.isOn = turnsOn;
        ActionAudioControl sound = burner.switcher.GetRequiredComponent<ActionAudioControl>();
        if (turnsOn) sound.Execute();
        else sound.Revert();
        UpdateCooking(burner);
    }

    private static void UpdateCooking(Stove burner) => UpdateCooking(burner, burner.socket);

    /// <summary>Starts to cook a piece of food or all that is in a pan, or stops that if the burner is off.</summary>
    private static void UpdateCooking(Stove burner, Component? foodOrPan)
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
        if (burner.isOn) UpdateCooking(burner, item);
        burner.ForgetPan?.Invoke();
        Socket? pan = item.GetComponentBelow<Socket>(includeInactive: true);
        burner.ForgetPan = WhenReceived(pan, food => UpdateCooking(burner, food)) + WhenRemoved(pan, Cool);
    }

    private void TakeOff(Stove burner, SocketHandlerBase item)
    {
        Cool(item);
        burner.ForgetPan?.Invoke();
        burner.ForgetPan = null;
    }

    private static void Cool(SocketHandlerBase item)
    {
        foreach (FoodItem food in item.GetComponentsBelow<FoodItem>()) food.StopCooking();
    }

    /// <summary>A burner, with its switch.</summary>
    [Saved]
    public class Stove
    {
        public Clickable switcher = null!; // beside it are the switch's picture and the burner's sound
        public SpriteRenderer heatSprite = null!; // the glow; beside it is the action that fades it
        public bool isOn;
        public Socket socket = null!;

        internal Action? ForgetPan; // ends the listening to the pan on the burner
    }
}
