namespace Framework.Extensions;

/// <summary>
/// Sits on something unfinished while a game is made: held for a second it says whose it is, and a tap takes it away. No player
/// gets to see it.
/// </summary>
[Saved]
public class DirtyGameObjectMarker : Behaviour
{
    private const string SUBSTRING_FLAG = "_dirtyMarker";
    private const float HELD = 1; // seconds
    private const float EACH_COLOR = 2; // seconds

    public Transform? originalParent; // only the save format asks for it

    private Clickable clickable = null!;
    private GameObject textGameObject = null!;
    private TextMesh textMesh = null!;
    private float _pressedWhen;

    protected override void Start()
    {
        clickable = GetComponentBelow<Clickable>(includeInactive: true)!;
        textMesh = GetComponentBelow<TextMesh>(includeInactive: true)!;
        textGameObject = textMesh.GameObject;
        textGameObject.IsActiveSelf = false;
        textMesh.Color = Color.White;
        clickable.onPointerTap += Clickable_onPointerTap;
        clickable.onPointerDown += Clickable_onPointerDown;
        clickable.onPointerUp += Clickable_onPointerUp;

        int flag = Name.IndexOf(SUBSTRING_FLAG, StringComparison.Ordinal);
        if (flag >= 0) textMesh.Text = Name[..flag];
        clickable.GameObject.IsActiveSelf = true;
        if (!Debug.isDebugBuild) Destroy(GameObject);
    }

    protected override void WhenDestroyed()
    {
        if (clickable is null) return;
        clickable.onPointerTap -= Clickable_onPointerTap;
        clickable.onPointerDown -= Clickable_onPointerDown;
        clickable.onPointerUp -= Clickable_onPointerUp;
    }

    // A finger that lingers taps as well, but wants to read.
    private void Clickable_onPointerTap(UpInputData inputData)
    {
        if (Time.Now - _pressedWhen < Clickable.TAP_BIAS) Destroy(GameObject);
    }

    private void Clickable_onPointerDown(DownInputData inputData)
    {
        _pressedWhen = Time.Now;
        CallLater(nameof(ShowName), HELD);
    }

    private void Clickable_onPointerUp(UpInputData inputData) => CancelCalls(nameof(ShowName));

    private void ShowName()
    {
        textGameObject.IsActiveSelf = true;
        CallLater(nameof(ChangeTextColorToBlack), EACH_COLOR);
    }

    private void ChangeTextColorToBlack()
    {
        textMesh.Color = Color.Black;
        CallLater(nameof(HideName), EACH_COLOR);
    }

    private void HideName()
    {
        textGameObject.IsActiveSelf = false;
        textMesh.Color = Color.White;
    }
}
