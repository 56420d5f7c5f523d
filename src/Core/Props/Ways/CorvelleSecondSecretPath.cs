using Framework.UI;

namespace Framework.Custom;

/// <summary>A bush that hides a path beyond the room's right end: a press makes it fade away, and the next one grow back.</summary>
[Saved]
public class CorvelleSecondSecretPath : Prop
{
    private const float MENU_CLOSES_IN = 0.5f; // seconds
    private const float CAMERA_GLIDES = 0.5f; // seconds
    private const float FADES_IN = 0.1f; // seconds
    private static readonly Color _gone = Color.White.WithAlpha(0);

    // Where the room ends.
    public Transform withBushLimit = null!;
    public Transform withoutBushLimit = null!;
    public bool fadingOut; // the bush is gone, or going

    private readonly string roomName = "Lq2_CampsiteRoom"; // elsewhere it only fades
    private RoomManager? roomManager;
    private MenuManager? menuManager;
    private MenuCharacter? characterMenu;
    private Routine? fadeOutAnimation;
    private bool _isSomebodyBehind;

    private float Limit => (fadingOut ? withoutBushLimit : withBushLimit).X;

    private SpriteRenderer? Leaves => GetComponentBelow<SpriteRenderer>();

    // Whoever is sent here arrives before the start.
    protected override void WhenCreated()
    {
        foreach (RoomSpawnPoint place in GameObject.Scene.GetComponents<RoomSpawnPoint>()) WhenArrived(place, NoteArrival);
    }

    protected override void Start()
    {
        ManagerRunner? runner = ManagerRunner.FindManagerRunner();
        roomManager = runner?.GetManager<RoomManager>();
        menuManager = runner?.GetManager<MenuManager>();
        characterMenu = menuManager?.menuCharacter;
        WhenTapped(GetComponent<Clickable>(), Toggle);
        WhenLoaded(MakeWay);
        BeforeSave(FinishFade);
    }

    private void NoteArrival(Draggable arrived) => _isSomebodyBehind |= arrived.Transform.X > withBushLimit.X;

    // Who has come along the path would be out of view.
    private void MakeWay()
    {
        SetLimit();
        if (_isSomebodyBehind && !fadingOut) Toggle();
        _isSomebodyBehind = false;
    }

    private void Toggle()
    {
        if (fadeOutAnimation is not null) return;
        fadingOut = !fadingOut;
        bool isMenuOpen = characterMenu.OrNone() is { isOpen: true };
        fadeOutAnimation = StartRoutine(FadeOutAnimation(isMenuOpen ? MENU_CLOSES_IN : 0));
        if (isMenuOpen) characterMenu!.Hide(MenuCharacterBase.NO_CATEGORY, force: false);
    }

    private IEnumerator FadeOutAnimation(float delay)
    {
        yield return Wait.Seconds(delay);
        SetLimit();
        roomManager?.GameCameraController.TweenCamera(Limit, sendEvents: true, CAMERA_GLIDES);
        (Color begin, Color end) = fadingOut ? (Color.White, _gone) : (_gone, Color.White);
        yield return Progress.Over(FADES_IN, share => Leaves?.SetUnlitColor(Color.Lerp(begin, end, share)));
        fadeOutAnimation = null;
    }

    private void FinishFade()
    {
        if (fadeOutAnimation is null) return;
        StopRoutine(fadeOutAnimation);
        fadeOutAnimation = null;
        Leaves?.SetUnlitColor(fadingOut ? _gone : Color.White);
        SetLimit();
    }

    private void SetLimit()
    {
        if (roomManager?.CurrentRoom.OrNone() is { } room && room.Name == roomName) room.RightLimit = Limit;
    }
}
