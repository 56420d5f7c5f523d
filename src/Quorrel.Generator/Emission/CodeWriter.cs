using System.Text;

namespace Quorrel.Generator;

/// <summary>Source text that indents itself.</summary>
internal sealed class CodeWriter
{
    private const int INDENT = 4;

    private readonly StringBuilder _text = new();
    private int _depth;

    public void Line(string line = "") => _text.Append(' ', line == "" ? 0 : _depth * INDENT).Append(line).Append('\n');

    /// <summary>Writes a head and an opening brace; disposing the result closes it.</summary>
    public Block Open(string head)
    {
        Line(head);
        Line("{");
        _depth++;
        return new Block(this);
    }

    public override string ToString() => _text.ToString();

    public readonly struct Block(CodeWriter code) : IDisposable
    {
        public void Dispose()
        {
            code._depth--;
            code.Line("}");
        }
    }
}
