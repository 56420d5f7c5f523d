using System.Globalization;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>Two buttons choose a number from 0 to 9, and the third lets as many tickets come out, one by one.</summary>
[Saved]
public class TicketDispenser : Prop
{
    private const float delayBetweenSpawns = 0.6f; // seconds
    private const float ticketEndYPosition = -0.2f; // units: a ticket that is out
    private const int MOST = 9;

    public TextMesh textMesh = null!; // the number
    public Clickable leftClickable = null!; // fewer
    public Clickable rightClickable = null!; // more
    public Clickable spawnerClickable = null!; // print
    public HoldingSimpleSpawner holdingSimpleSpawner = null!;
    public SpriteRenderer disabledCheckButtonSpriteRender = null!; // lies over the button while it prints

    private int ticketCounter;

    protected override void Start()
    {
        var printing = new Work(this, IE_Print, rest: () => ShowAwake(true), leftClickable, rightClickable, spawnerClickable);
        WhenTapped(leftClickable, DecrementCounter);
        WhenTapped(rightClickable, IncrementCounter);
        WhenTapped(spawnerClickable, printing.Begin);

        foreach (Draggable ticket in GetComponentsBelow<Draggable>())
        {
            ticket.Transform.LocalPosition = new Vector3(0, ticketEndYPosition, 0);
            ticket.draggableCollider.IsEnabled = true; // the room was left while it slid out
        }
        ShowAwake(true);
        ShowCounter(0);
    }

    public void IncrementCounter() => ShowCounter(ticketCounter == MOST ? 0 : ticketCounter + 1);

    public void DecrementCounter() => ShowCounter(ticketCounter == 0 ? MOST : ticketCounter - 1);

    private IEnumerator IE_Print()
    {
        ShowAwake(false);
        for (int left = ticketCounter; left > 0; left--)
        {
            if (holdingSimpleSpawner.TryToSpawn(out GameObject? ticket)) SlideOut(ticket);
            yield return Wait.Seconds(delayBetweenSpawns);
            DecrementCounter();
        }
    }

    private static void SlideOut(GameObject ticket)
    {
        Collider2D touched = ticket.GetRequiredComponent<Draggable>().draggableCollider;
        touched.IsEnabled = false;
        ticket.Transform.TweenLocalY(ticketEndYPosition, delayBetweenSpawns).WhenComplete(() => touched.IsEnabled = true);
    }

    private void ShowAwake(bool isAwake) => disabledCheckButtonSpriteRender.IsEnabled = !isAwake;

    private void ShowCounter(int count)
    {
        ticketCounter = count;
        textMesh.Text = count.ToString(CultureInfo.InvariantCulture);
    }
}
