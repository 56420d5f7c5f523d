namespace Engine.Tests;

/// <summary>Writes down the contacts that begin and end on its object, and counts the steps between.</summary>
public sealed class ContactListener : Behaviour
{
    public List<string> Heard { get; set; } = [];

    public Action<Contact2D>? OnTouched { get; set; }

    public Action? OnEntered { get; set; }

    public int Steps { get; private set; }

    protected override void WhenTouched(Contact2D contact)
    {
        Heard.Add($"{Name} touched {contact.GameObject.Name}");
        OnTouched?.Invoke(contact);
    }

    protected override void WhenTouching(Contact2D contact) => Steps++;

    protected override void WhenUntouched(Contact2D contact) => Heard.Add($"{Name} untouched {contact.GameObject.Name}");

    protected override void WhenTriggerEntered(Collider2D other)
    {
        Heard.Add($"{Name} entered {other.Name}");
        OnEntered?.Invoke();
    }

    protected override void WhenInTrigger(Collider2D other) => Steps++;

    protected override void WhenTriggerLeft(Collider2D other) => Heard.Add($"{Name} left {other.Name}");
}
