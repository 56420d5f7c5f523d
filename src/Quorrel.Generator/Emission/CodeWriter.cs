using System.Text;

namespace Quorrel.Generator;

/// <summary>Collects the lines of generated code, and indents them.</summary>
internal sealed class CodeWriter
{
    private const int INDENT = 4;

    private readonly StringBuilder _text = new();
    private int _depth;

    public void Line(string line = "") => _text.Append(' ', line == "" ? 0 : _depth * INDENT).Append(line).Append('\n');

    /// <summary>Writes a line and an opening brace. Disposing the result writes the closing brace.</summary>
    public Block Open(string head)
    {
        Line(head);
        Line("{");
        _depth++;
        return new Block(this);
    }

    /// <summary>Returns all the code that was written.</summary>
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
