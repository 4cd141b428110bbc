// The loop feeds process-wide clocks, so two tests can't run one each at the same time.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
