using System.Globalization;
using System.Reflection;
using Shaftwell.Ui;

namespace Shaftwell.Cheats;

/// <summary>Takes the value of a parameter. Its name stands above the field.</summary>
public sealed class CheatInputView : CheatViewBase
{
    private static readonly BoxLook Idle = Boxes.Card with
    {
        Radius = 18, Lip = 0, Edge = 4, EdgeColour = 0xB9A98C, Shadow = default, Depth = 0.06f,
    };

    private static readonly BoxLook Writing = Idle with { EdgeColour = Tones.Blue.Base };

    private readonly Label nameText = new() { Style = Letters.Value with { Size = 30 } };
    private readonly Label text = new() { Style = Letters.Name with { Size = 36 }, Anchor = Anchor.Fill, Inset = 8 };
    private readonly Graphic box = new() { Height = 66 };
    private readonly TextField inputField = new();
    private bool canBeEmpty;
    private bool isTypeSupported = true;

    public CheatInputView()
    {
        Spacing = 4;
        Add(nameText);
        box.Add(inputField);
        box.Add(text);
        Add(box);
        inputField.Changed.Add(Refresh);
        Refresh();
    }

    public string Text
    {
        get => inputField.Text;
        set => inputField.Text = value;
    }

    public bool IsValid => isTypeSupported && (canBeEmpty || Text.Length > 0);

    public void Initialize(ParameterInfo parameter)
    {
        nameText.Text = parameter.Name ?? "";
        Text = parameter.HasDefaultValue
            ? Convert.ToString(parameter.DefaultValue, CultureInfo.InvariantCulture) ?? ""
            : "";

        switch (Type.GetTypeCode(parameter.ParameterType))
        {
            case >= TypeCode.SByte and <= TypeCode.UInt64:
                inputField.Accepts = static text => IsNumber(text, NumberStyles.AllowLeadingSign);
                break;
            case >= TypeCode.Single and <= TypeCode.Decimal:
                inputField.Accepts = static text =>
                    IsNumber(text, NumberStyles.AllowLeadingSign | NumberStyles.AllowDecimalPoint);
                break;
            case TypeCode.Char or TypeCode.String:
                canBeEmpty = true;
                break;
            case var kind:
                isTypeSupported = false;
                Journal.Warning($"Cheat Input: unsupported input type: {kind}");
                break;
        }
    }

    /// <summary>Whether it is a number, or becomes one with the next digit.</summary>
    private static bool IsNumber(string text, NumberStyles style) =>
        double.TryParse(text + "0", style, CultureInfo.InvariantCulture, out var number) && double.IsFinite(number);

    private void Refresh()
    {
        box.Look = inputField.IsWriting ? Writing : Idle;
        text.Text = inputField.IsWriting ? Text.Insert(inputField.Caret, "|") : Text;
    }
}
