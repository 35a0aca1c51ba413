using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>Opens a manager's window with a tap on his card.</summary>
public sealed class StaffView(PersonModel staff) : View
{
    [Inject] public OpenWindowSignal OpenWindowSignal { get; set; } = null!;

    public PersonModel Staff => staff;

    protected override void Wake() => ((ManagerCard)SceneObject).Control.Clicked.Add(ManagerClicked);

    private void ManagerClicked() =>
        OpenWindowSignal.Dispatch<StaffUpgradeView>(options: new StaffUpgradeOptions { Person = staff });
}
