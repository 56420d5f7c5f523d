namespace Framework.Extensions;

/// <summary>
/// A mark that a developer has put on an unfinished ("dirty") object. In a development build, holding the mark shows the name of the
/// object, and a quick tap removes the mark. In a release, the mark removes itself.
/// </summary>
[Saved]
public class DirtyGameObjectMarker : Behaviour
{
    private const string NAME_SUFFIX = "_dirtyMarker"; // the mark of "Kettle" is named "Kettle_dirtyMarker"
    private const float SECONDS_TO_HOLD = 1;
    private const float SECONDS_PER_COLOR = 2;

    public Transform? originalParent; // only the save format asks for it

    private Clickable? _clickable;
    private TextMesh _nameText = null!;
    private float _timeOfPress;

    protected override void Start()
    {
        _nameText = GetComponentBelow<TextMesh>(includeInactive: true)!;
        int suffixStart = Name.IndexOf(NAME_SUFFIX, StringComparison.Ordinal);
        if (suffixStart >= 0) _nameText.Text = Name[..suffixStart];
        HideName();

        _clickable = GetComponentBelow<Clickable>(includeInactive: true)!;
        _clickable.onPointerTap += Clickable_onPointerTap;
        _clickable.onPointerDown += Clickable_onPointerDown;
        _clickable.onPointerUp += Clickable_onPointerUp;
        _clickable.GameObject.IsActiveSelf = true;

        if (!Debug.isDebugBuild) Destroy(GameObject);
    }

    protected override void WhenDestroyed()
    {
        if (_clickable is null) return; // Start has never run
        _clickable.onPointerTap -= Clickable_onPointerTap;
        _clickable.onPointerDown -= Clickable_onPointerDown;
        _clickable.onPointerUp -= Clickable_onPointerUp;
    }

    private void Clickable_onPointerTap(UpInputData inputData)
    {
        bool isQuick = Time.Now - _timeOfPress < Clickable.TAP_BIAS; // a long press may count as a tap, too, but is meant to show the name
        if (isQuick) Destroy(GameObject);
    }

    private void Clickable_onPointerDown(DownInputData inputData)
    {
        _timeOfPress = Time.Now;
        CallLater(nameof(ShowName), SECONDS_TO_HOLD);
    }

    private void Clickable_onPointerUp(UpInputData inputData) => CancelCalls(nameof(ShowName));

    /// <summary>Shows the name in white and then in black, so that it can be read on any background, and hides it again.</summary>
    private void ShowName()
    {
        _nameText.GameObject.IsActiveSelf = true;
        CallLater(nameof(ChangeTextColorToBlack), SECONDS_PER_COLOR);
    }

    private void ChangeTextColorToBlack()
    {
        _nameText.Color = Color.Black;
        CallLater(nameof(HideName), SECONDS_PER_COLOR);
    }

    private void HideName()
    {
        _nameText.GameObject.IsActiveSelf = false;
        _nameText.Color = Color.White;
    }
}
