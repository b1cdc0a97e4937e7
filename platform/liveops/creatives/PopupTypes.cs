/*
 * Registers with the application's data types how each popup part is built from bundle data. The
 * constructor hands Add a factory that reads the part's fields and, for parts that buttons can
 * call, a table of handler names. When a part is read, Add's reader runs the factory and offers
 * those handlers, bound to the new part. The names of classes, fields and handlers thus form a
 * contract with the bundles: changing one here breaks the bundles that use it.
 */
using Engine;

namespace Halvark.LiveOpsClient;

/// <summary>
/// The parts that popups in bundles may be made of, besides those of the engine. There they have the names of their
/// classes without "Component", and buttons call what a part offers.
/// </summary>
sealed class PopupTypes
{
    /// <summary>Made once for each application.</summary>
    public PopupTypes()
    {
        Add(_ => new LiveOpsPopupComponent());
        Add(r => new LiveOpsTextPopupComponent { InternalName = Name(r) });
        Add(r => new TextLocalisedPopupComponent { InternalName = Name(r) });
        Add(r => new TimerPopupElementComponent { InternalName = Name(r) });
        // The key is what the bundle's button refers to; the method behind it may be renamed, the
        // key may not.
        Add(r => new AppLinkButtonPopupComponent { InternalName = Name(r) }, part => new() { ["Trigger"] = part.Trigger });
        Add(r => new CreativeCloseComponent { InternalName = Name(r) }, part => new() { ["OnClose"] = part.OnClose });
        Add(_ => new LiveOpsCloseCreativeButtonComponent(), part => new() { ["CloseCreativeUI"] = part.CloseCreativeUI });
        Add(_ => new LiveOpsCreativeIconButtonComponent(), part => new() { ["ShowCreative"] = part.ShowCreative });

        // Without "from" the part starts at 0.7 of its size and swells to 1; a value above 1 makes
        // it fall to 1 instead.
        Add(r => new AppearComponent { After = r.Number("after"), From = r.Number("from", 0.7f) });
        Add(r => new PressComponent { Off = r.Sprite("off") });

        Add(r => new LiveOpsOfferContainerPopupComponent { InternalName = Name(r) }, part => new() { ["OnBuyOfferUI"] = part.OnBuyOfferUI });
        Add(_ => new BadgeOfferContainerComponent());
        Add(_ => new ButtonOfferContainerComponent());
        Add(_ => new PriceOfferContainerComponent());
        Add(_ => new PreviousPriceOfferContainerComponent());
        Add(_ => new RewardOfferContainerComponent());
        Add(_ => new PreviousRewardOfferContainerComponent());
        Add(_ => new RewardsItemComponent());

        Add(r => new PiggyOfferContainerComponent { InternalName = Name(r) }, part => new() { ["OnBuyOfferUI"] = part.OnBuyOfferUI });
        Add(_ => new PricePiggyComponent());
        Add(_ => new CurrentRewardPiggyComponent());
        Add(r => new PiggyBankContainerComponent { InternalName = Name(r) }, part => new() { ["OnOptInPiggyBankUI"] = part.OnOptInPiggyBankUI });
        Add(_ => new AccumulatedAmountPiggyComponent());
        Add(_ => new MaxAmountPiggyComponent());
        Add(_ => new MinBreakAmountPiggyComponent());
        Add(_ => new ButtonPiggyBankComponent());
        Add(_ => new OptInButtonPiggyComponent());
        Add(r => new ImageProgressPiggyComponent { Interpolation = r.Point("interpolation", new(0, 1)) });
        Add(r => new SliderProgressPiggyComponent { Interpolation = r.Point("interpolation", new(0, 1)) });
        Add(r => new ProgressionPiggyComponent { PercentRange = r.Point("percentRange") });
        // Goes to the data types directly, with its name written out, and offers no handlers.
        App.Current.DataTypes.Add("Slider", r => new Slider { Fill = r.Part<SceneObject>("fill"), Interactable = r.Flag("interactable") });
    }

    /// <summary>
    /// Must equal the internal_name of a layout entry, since LiveOpsPopupComponent finds the entry
    /// for an element by it.
    /// </summary>
    static string Name(DataReader r) => r.Text("internalName");

    /// <summary>
    /// The type name comes from the class: LiveOpsTextPopupComponent is registered as
    /// "LiveOpsTextPopup", so renaming a class renames the type for bundles too.
    /// </summary>
    static void Add<T>(Func<DataReader, T> make, Func<T, Dictionary<string, Action>>? handlers = null) where T : Component =>
        App.Current.DataTypes.Add(typeof(T).Name.Replace("Component", ""), r =>
        {
            // Made before the handlers, which must act on this very part and not on another one of
            // its type.
            var part = make(r);
            foreach (var (name, handler) in handlers?.Invoke(part) ?? []) r.Offer(name, handler);
            return part;
        });
}
