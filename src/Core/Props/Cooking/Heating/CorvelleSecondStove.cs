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

    public List<Stove> stoveList = []; // the burners

    protected override void Start()
    {
        foreach (Stove burner in stoveList)
        {
            var switching = new Work(this, () => IE_Switch(burner)); // ignores taps while the glow changes
            WhenTapped(burner.switcher, switching.Begin);
            WhenReceived(burner.socket, item => PutOn(burner, item));
            WhenRemoved(burner.socket, item => TakeOff(burner, item));
            foreach (SocketHandlerBase item in burner.socket.Elements) PutOn(burner, item);
        }
        WhenLoaded(CookOn);
    }

    /// <summary>Lets food cook on that was left on a burner.</summary>
    private void CookOn()
    {
        foreach (Stove burner in stoveList) UpdateCooking(burner, burner.socket);
    }

    /// <summary>Switches a burner on if it is off, and off if it is on.</summary>
    private static IEnumerator IE_Switch(Stove burner)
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
        UpdateCooking(burner, burner.socket);
    }

    /// <summary>Starts to cook food if its burner is on, and stops that if the burner is off.</summary>
    /// <param name="holder">The food, or a pan or a socket with food in it.</param>
    private static void UpdateCooking(Stove burner, Component holder)
    {
        foreach (FoodItem food in holder.GetComponentsBelow<FoodItem>())
        {
            if (burner.isOn) food.StartCooking();
            else food.StopCooking();
        }
    }

    private static void StopCooking(SocketHandlerBase item)
    {
        foreach (FoodItem food in item.GetComponentsBelow<FoodItem>()) food.StopCooking();
    }

    private void PutOn(Stove burner, SocketHandlerBase item)
    {
        if (item == null) return;
        if (burner.isOn) UpdateCooking(burner, item);

        burner.ForgetPan?.Invoke();
        Socket? pan = item.GetComponentBelow<Socket>(includeInactive: true); // null for a thing that nothing can be put into
        burner.ForgetPan = WhenReceived(pan, food => UpdateCooking(burner, food)) + WhenRemoved(pan, StopCooking);
    }

    private void TakeOff(Stove burner, SocketHandlerBase item)
    {
        StopCooking(item);
        burner.ForgetPan?.Invoke();
        burner.ForgetPan = null;
    }

    /// <summary>A burner, with its switch. Saves contain the name of this class, so it can't be changed to Burner.</summary>
    [Saved]
    public class Stove
    {
        public Clickable switcher = null!; // the switch; its object also has the picture of the switch and the burner's sound
        public SpriteRenderer heatSprite = null!; // the glow; its object also has the action that fades the glow
        public bool isOn;
        public Socket socket = null!;

        internal Action? ForgetPan; // ends the listening to the pan on the burner
    }
}
