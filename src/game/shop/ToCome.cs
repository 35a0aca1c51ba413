using Contexts.Views;
using Wicker.Commands;

namespace Shaftwell.Shop;

// What start-up names of skin packs before they are built. A class moves to a file of its own with
// its work.

public sealed class TimerService;

public sealed class SkinPackOfferCalendar;

public sealed class LoadSkinPackConfigCommand : IdleCommand;

public sealed class SkinPackOfferButtonView : View;

public sealed class SkinPackOfferButtonMediator : Mediator<SkinPackOfferButtonView>;

public sealed class SkinPackOfferPopupView : View;

public sealed class SkinPackOfferPopupMediator : Mediator<SkinPackOfferPopupView>;

public sealed class SkinPackShopOfferView : View;

public sealed class SkinPackShopOfferMediator : Mediator<SkinPackShopOfferView>;

public sealed class SkinPackRewardsView : View;

public sealed class SkinPackRewardsMediator : Mediator<SkinPackRewardsView>;

public sealed class TimerView : View;

public sealed class SkinPackTimerMediator : Mediator<TimerView>;

public sealed class OfferTimerView : View;

public sealed class OfferTimerMediator : Mediator<OfferTimerView>;
